import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { Row } from '#/components/elements/layout/Row';
import { Pager } from '#/components/elements/lists/Pager';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import type { MedicalQuestionnaireItem } from '#/records/medical';
import { range } from '#/utils/lists';

const REVIEW_MS = 6000;
const STARS = range(0, 5);

/** Presents a service: what it is, how it works and what others say. */
export function MDQGetStarted({ entry }: { entry: MedicalQuestionnaireItem }) {
  const { questions, descriptions, abouts, userReviews } = entry;
  return (
    <>
      <Col.C style={styles.stack}>
        <Text textAlign="center" text={questions?.default} />
        {descriptions?.default?.map((line) => (
          <Text key={line} variant="title" textAlign="center" text={line} />
        ))}
        {descriptions?.sub ? (
          <Row.C>
            <Icon type="image" name="white-clock" mr={2} />
            <Text variant="small" weight="bold" isAutoWrap text={descriptions.sub} />
          </Row.C>
        ) : null}
      </Col.C>
      <MDQIntro abouts={abouts} />
      {userReviews?.length ? (
        <>
          <Divider />
          <ReviewItem reviews={userReviews} />
        </>
      ) : null}
    </>
  );
}

const MDQIntro = ({ abouts }: Pick<MedicalQuestionnaireItem, 'abouts'>) =>
  abouts?.map(({ icon, title, descriptions }) => (
    <Row.L key={title}>
      <Icon type="image" name={icon} size={60} mr={5} />
      <Col.X>
        <Text weight="bold" text={title} />
        {descriptions?.default?.map((line) => (
          <Text key={line} variant="small" color={color.textSecondary} mt={1} text={line} />
        ))}
      </Col.X>
    </Row.L>
  ));

function ReviewItem({
  reviews,
}: {
  reviews: NonNullable<MedicalQuestionnaireItem['userReviews']>;
}) {
  const isFocused = useIsFocused();
  const [index, setIndex] = useState(0);

  return (
    <Pager
      variant="cards"
      label="Reviews"
      pageShare={0.9}
      index={index}
      onIndexChange={setIndex}
      stayMs={isFocused ? REVIEW_MS : undefined}
      isLooping
      pages={reviews.map(({ content, userName }) => (
        <Card key={content} containerStyle={[styles.stack, styles.review]}>
          <Row.C>
            {STARS.map((star) => (
              <Icon key={star} type="image" name="star" size={25} />
            ))}
          </Row.C>
          <Text variant="small" textAlign="center" text={content} />
          <Text weight="semiBold" textAlign="center" text={userName && ` - ${userName}`} />
        </Card>
      ))}
    />
  );
}

const styles = StyleSheet.create({ stack: { gap: spacing[2] }, review: { flexGrow: 1 } });
