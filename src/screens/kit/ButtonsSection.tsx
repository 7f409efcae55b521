import { NavigationContainer } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { QuestionnaireButton } from '#/components/elements/buttons/QuestionnaireButton';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { Card } from '#/components/elements/cards/Card';
import { NarrowHeader } from '#/components/elements/layout/NarrowHeader';
import { palette } from '#/constants/theme';
import { Sample, Section } from './Section';

const ANSWERS = ['Yes', 'No', 'Not sure'];

export function ButtonsSection() {
  const [answer, setAnswer] = useState('Yes');
  const [isSaving, setIsSaving] = useState(false);

  const save = () => {
    setIsSaving(true);
    setTimeout(() => setIsSaving(false), 2000);
  };

  return (
    <Section title="Buttons">
      <Sample name="primary">
        <Button variant="primary" title="Save" loading={isSaving} onPress={save} />
      </Sample>
      <Sample name="secondary">
        <Button variant="secondary" title="Not now" />
      </Sample>
      <Sample name="white, with a border">
        <Button variant="white" border title="Continue with e-mail" />
      </Sample>
      <Sample name="outline">
        <Button type="outline" title="Change method" />
      </Sample>
      <Sample name="white outline, on a dark ground">
        <Card shadow={false} containerStyle={{ backgroundColor: palette.outerSpace }}>
          <Button variant="white" type="outline" title="Sign In" />
        </Card>
      </Sample>
      <Sample name="disabled">
        <Button variant="primary" disabled title="Continue" />
        <Button type="outline" disabled title="Change method" />
        <ToggleButton disabled title="Yes" />
      </Sample>
      <Sample name="loading">
        <Button variant="primary" loading title="Continue" />
        <Button variant="secondary" loading title="Not now" />
      </Sample>
      <Sample name="QuestionnaireButton">
        <QuestionnaireButton title="Continue" />
      </Sample>
      <Sample name="ButtonLink">
        <ButtonLink title="See more" />
      </Sample>
      <Sample name="ToggleButton">
        {ANSWERS.map((title) => (
          <ToggleButton
            key={title}
            title={title}
            selected={title === answer}
            onPress={() => setAnswer(title)}
          />
        ))}
        <ToggleButton
          title="3-month pack"
          description="Delivered in one box"
          size="normal"
          selected
        />
      </Sample>
      <Sample name="NarrowHeader">
        <NavigationContainer documentTitle={{ enabled: false }}>
          <NarrowHeader />
        </NavigationContainer>
      </Sample>
      <Sample name="CloseIcon">
        <CloseIcon onPress={() => undefined} />
      </Sample>
      <Sample name="CloseRow">
        <CloseRow onPress={() => undefined} />
      </Sample>
    </Section>
  );
}
