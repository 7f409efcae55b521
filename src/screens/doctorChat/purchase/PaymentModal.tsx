import { useEffect, useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Loading } from '#/components/elements/status/Loading';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { useBusy } from '#/hooks/useBusy';
import { cardPayments } from '#/platform/cardPayments';
import type { CardPayments } from '#/platform/cardPayments.types';
import { hasMouseAndKeyboard } from '#/platform/device';
import { localServer } from '#/platform/localServer';
import { trackSimpleEvent } from '#/platform/marketing';
import { report } from '#/store/report';
import { showDialog } from '#/utils/dialogs';
import { type ChargeOutcome, chargeCard } from './chargeCard';
import { testCardPayments } from './testCardPayments';

const TITLE = 'Pay by card';
const UNAVAILABLE = hasMouseAndKeyboard
  ? 'Paying by card needs the Nolu app on your phone.'
  : 'Paying by card is not available at the moment.';

const service = localServer ? testCardPayments : cardPayments;

type CardFormProps = {
  service: CardPayments;
  totalPrice: string;
  isPaying: boolean;
  onPay: () => void;
};

function CardForm({ service, totalPrice, isPaying, onPay }: CardFormProps) {
  const [state, setState] = useState<'starting' | 'ready' | 'failed'>('starting');
  const [isComplete, setIsComplete] = useState(false);

  useEffect(() => {
    service.initialise().then(
      () => setState('ready'),
      (error) => {
        report(error, 'Failed: starting the card service');
        setState('failed');
      },
    );
  }, [service]);

  if (state === 'starting') return <Loading my={10} />;
  if (state === 'failed') return <CenterText my={9} text={UNAVAILABLE} />;
  return (
    <>
      <service.CardField onChange={setIsComplete} />
      <Button
        title={`Pay ${totalPrice}`}
        disabled={!isComplete}
        loading={isPaying}
        onPress={onPay}
      />
    </>
  );
}

type PaymentModalProps = {
  clientSecret: string;
  totalPrice: string;
  /** Called with whether she may have paid: before each try, and with its outcome. */
  onPay: (mayHavePaid: boolean) => void;
  onClosed: () => void;
};

/** Pays one charge by card. It opens when it mounts. */
export function PaymentModal({ clientSecret, totalPrice, onPay, onClosed }: PaymentModalProps) {
  const [isOpen, setIsOpen] = useState(true);
  const [isPaying, setIsPaying] = useState(false);
  const { run } = useBusy();

  async function pay(cardService: CardPayments) {
    trackSimpleEvent('User_DC Checkout_Clicked');
    onPay(true);
    const outcome = await chargeCard(cardService, clientSecret).catch((error): ChargeOutcome => {
      report(error, 'Failed: confirming a card payment');
      return { status: 'unknown' };
    });
    onPay(outcome.status !== 'refused');
    if (outcome.status === 'paid') setIsOpen(false);
    else showDialog('Something went wrong', outcome.message);
  }

  async function handlePayPress() {
    if (!service) return;
    setIsPaying(true);
    await pay(service);
    setIsPaying(false);
  }

  function closeModal() {
    if (!isPaying) setIsOpen(false);
  }

  return (
    <BottomSheet
      label={TITLE}
      isOpen={isOpen}
      isDraggable={false}
      onClose={closeModal}
      onClosed={onClosed}
    >
      <Col px="screen">
        <Row.LR mb={4}>
          <Text variant="heading" text={TITLE} />
          <CloseIcon onPress={closeModal} />
        </Row.LR>
        {service ? (
          <CardForm
            service={service}
            totalPrice={totalPrice}
            isPaying={isPaying || !isOpen}
            onPay={() => run(handlePayPress)}
          />
        ) : (
          <CenterText my={9} text={UNAVAILABLE} />
        )}
      </Col>
    </BottomSheet>
  );
}
