import { createElement } from 'react';
import type { Routes } from '../core/Nav';

export const gallery = {
  '/gallery': async () => {
    const [
      { GalleryPage },
      forms,
      pickers,
      wizard,
      health,
      user,
      family,
      avatar,
      files,
      questionnaires,
      results,
      history,
    ] = await Promise.all([
      import('../kit/gallery/GalleryPage'),
      import('../forms/gallery'),
      import('../forms/pickers/gallery'),
      import('../forms/wizard/gallery'),
      import('../kit/health/gallery'),
      import('../kit/user/gallery'),
      import('../features/family/gallery'),
      import('../features/avatar/gallery'),
      import('../forms/pictures/gallery'),
      import('../features/questionnaires/gallery'),
      import('../features/health-record/results/gallery'),
      import('../features/health-record/history/gallery'),
    ]);
    const more = {
      Forms: forms.formExamples,
      Pickers: pickers.pickerExamples,
      Wizards: wizard.wizardExamples,
      Health: health.healthExamples,
      People: user.userExamples,
      Family: family.familyExamples,
      Avatar: avatar.avatarExamples,
      Files: files.fileExamples,
      Questionnaires: questionnaires.questionnaireExamples,
      'Health record': results.resultExamples,
      'Health histories': history.historyExamples,
    };
    return () => createElement(GalleryPage, { more });
  },
} satisfies Routes;
