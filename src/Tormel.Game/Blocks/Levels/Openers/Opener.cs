namespace Tormel.Game.Blocks.Levels.Openers;

/// <summary>Something that opens by itself on the main track.</summary>
public sealed class Opener
{
    readonly Func<bool> canOpen;
    readonly Action open;
    bool isAsked;
    bool isPromised;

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

    /// <summary>The same, for what the player has just read of: where this level ends first, it comes in the next.</summary>
    public void Promise()
    {
        isPromised = canOpen();
        Ask();
    }

    internal void Open()
    {
        isAsked = isPromised = false;
        open();
    }

    /// <summary>The level is over. The next one asks everybody, and keeps what was promised and hasn't come otherwise.</summary>
    internal void Forget() => isAsked = isPromised = isPromised && canOpen();
}
