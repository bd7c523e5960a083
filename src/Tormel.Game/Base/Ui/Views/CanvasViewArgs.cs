namespace Tormel.Game.Base.Ui.Views;

/// <summary>What to open, and where.</summary>
public sealed record CanvasViewArgs(string Asset, CanvasType CanvasType)
{
    /// <summary>The view is kept for its next use.</summary>
    public bool IsPooled { get; init; }

    /// <summary>The stack that it joins; none for what isn't a screen or popup.</summary>
    public ModalCategory? ModalCategory { get; init; }

    /// <summary>Completed by the view when the player has answered.</summary>
    public TaskCompletionSource<bool>? Tcs { get; init; }
}
