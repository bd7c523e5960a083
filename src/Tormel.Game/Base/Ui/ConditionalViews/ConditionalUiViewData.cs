namespace Tormel.Game.Base.Ui.ConditionalViews;

/// <summary>Opens a view as soon as it may be shown, unless it was called off before.</summary>
public readonly record struct ConditionalUiViewData(
    Func<bool> ShowCondition,
    Func<bool>? CancelCondition,
    Func<GameEntity> ShowAction
);
