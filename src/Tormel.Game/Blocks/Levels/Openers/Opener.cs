namespace Tormel.Game.Blocks.Levels.Openers;

/// <summary>Something that opens by itself on the main track.</summary>
public sealed class Opener
{
    readonly Func<bool> canOpen;
    readonly Action open;
    bool isAsked;

    internal Opener(int order, Func<bool> canOpen, Action open) =>
        (Order, this.canOpen, this.open) = (order, canOpen, open);

    internal int Order { get; }

    internal bool CanOpen => canOpen();

    /// <summary>It needn't wait for the next level.</summary>
    internal bool IsUrgent => isAsked && canOpen();

    /// <summary>It comes in the middle of the level, as soon as the player has eyes for it; else with one of the next.</summary>
    public void Ask()
    {
        if (!canOpen())
            return;
        isAsked = true;
        LevelOpeners.OpenUrgent();
    }

    internal void Open()
    {
        isAsked = false;
        open();
    }

    /// <summary>The level is over, and the next one asks everybody.</summary>
    internal void Forget() => isAsked = false;
}
