import { useEffect, useRef, useState } from 'react';
import { type ScrollViewInstance, StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { color, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useDraftId } from '#/hooks/useDraftId';
import { useFetch } from '#/hooks/useFetch';
import { useAppDispatch, useAppSelector } from '#/store';
import { requestOK } from '#/store/results';
import { getCurrentTimeWithDate } from '#/utils/dates';
import { toggleItem } from '#/utils/lists';
import type { LogTabProps } from '../LogTabProps';
import { TabViewLayout } from '../TabViewLayout';
import { ItemSection } from './ItemSection';
import type { ItemGroup, ItemKind } from './itemKinds';

/** The Symptoms or the Benefits tab: choose icons to log, or edit which icons a group shows. */
export function ItemsTab({ kind, day, markUnsent, onSaved }: LogTabProps & { kind: ItemKind }) {
  const dispatch = useAppDispatch();
  const methodKey = useContMethodKey();
  const records = useAppSelector((state) => kind.getItems(state, methodKey));
  const { isBusy, run } = useBusy(kind.addLogs);
  // With four per row, large text would break mid-word.
  const width = useFontScale(2) > 1.2 ? '33.3%' : '25%';
  const scroller = useRef<ScrollViewInstance>(null);
  const [chosenIds, setChosenIds] = useState<number[]>([]);
  const draftId = useDraftId(chosenIds.length === 0);
  const [editGroup, setEditGroup] = useState<ItemGroup>();
  const [changedRecordIds, setChangedRecordIds] = useState<number[]>([]);

  const isEmpty = records.length === 0;
  const items = records.flatMap((record) => {
    const item = record[kind.field];
    return item ? [{ ...item, recordId: record.id, isHidden: Boolean(record.isHidden) }] : [];
  });
  // An icon that is hidden after it was chosen is not logged.
  const idsToLog = chosenIds.filter((id) => items.some((item) => item.id === id && !item.isHidden));
  useEffect(() => (idsToLog.length > 0 ? markUnsent() : undefined));

  const fetch = useFetch(kind.fetchItems, isEmpty && methodKey && { contMethodKey: methodKey });

  function edit(group: ItemGroup | undefined) {
    setEditGroup(group);
    setChangedRecordIds([]);
    scroller.current?.scrollTo({ y: 0 });
  }

  async function applyChanges() {
    const data = items
      .filter(({ recordId }) => changedRecordIds.includes(recordId))
      .map(({ recordId, isHidden }) => kind.toChange(recordId, !isHidden));
    const saved = await dispatch(kind.updateVisibility({ data: { data } }));
    if (requestOK(saved, kind.updateVisibility)) setChangedRecordIds([]);
  }

  function submit() {
    const log = {
      contraceptiveMethodKey: methodKey ?? '',
      activityAt: getCurrentTimeWithDate(day),
    };
    return dispatch(kind.submit(idsToLog, log, draftId, onSaved));
  }

  const renderIcons = ({ type, checkedColor }: ItemGroup, isHidden: boolean) =>
    items
      .filter((item) => item.type === type && item.isHidden === isHidden)
      .map(({ id, recordId, name, icon }) => (
        <ToggleRoundIcon
          key={recordId}
          label={name}
          iconProps={{ name: icon }}
          checkedColor={checkedColor}
          isChecked={!editGroup && chosenIds.includes(id)}
          onPress={() => setChosenIds(toggleItem(chosenIds, id))}
          isEditMode={editGroup !== undefined}
          defaultIsHidden={isHidden}
          isHidden={isHidden !== changedRecordIds.includes(recordId)}
          onPressEditIcon={() => setChangedRecordIds(toggleItem(changedRecordIds, recordId))}
          containerStyle={[styles.cell, { width }]}
        />
      ));

  function renderContent() {
    if (editGroup) {
      const hidden = renderIcons(editGroup, true);
      const cancel = <ButtonLink title="Cancel" onPress={() => edit(undefined)} />;
      return (
        <>
          <ItemSection title={editGroup.title} link={cancel}>
            {renderIcons(editGroup, false)}
          </ItemSection>
          <ItemSection title="Deleted items">
            {hidden.length > 0 ? (
              hidden
            ) : (
              <Text color={color.textSecondary} text="Items that you remove will appear here." />
            )}
          </ItemSection>
        </>
      );
    }
    return kind.groups.map((group) => (
      <ItemSection
        key={group.type}
        title={group.title}
        link={
          <ButtonLink title="Edit" aria-label={`Edit ${group.title}`} onPress={() => edit(group)} />
        }
      >
        {renderIcons(group, false)}
      </ItemSection>
    ));
  }

  return (
    <TabViewLayout
      scrollRef={scroller}
      footer={
        <Button
          variant="primary"
          title={editGroup ? 'Apply' : kind.submitTitle}
          disabled={(editGroup ? changedRecordIds : idsToLog).length === 0}
          loading={isBusy}
          onPress={() => run(editGroup ? applyChanges : submit)}
        />
      }
    >
      <FetchStatus fetch={fetch} failedText="We couldn't load this list.">
        {renderContent()}
      </FetchStatus>
    </TabViewLayout>
  );
}

const styles = StyleSheet.create({ cell: { paddingHorizontal: spacing[1] } });
