using Tormel.Game.Builder.Input;

namespace Tormel.Game.Builder.Tutorial;

/// <summary>A step of the first lessons: what the player may touch meanwhile, and the view that shows it.</summary>
public sealed record TutorialStateDefinition(
    TutorialState State,
    InputState Input,
    string PathToView
);

/// <summary>Explains what is new on a board, at the first visit.</summary>
/// <param name="Key">Saved once it was shown.</param>
public sealed record TutorialPopupDefinition(string Key, string BoardKey, string PathToView);
