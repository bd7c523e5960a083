namespace Tormel.Game.Builder.Panels;

public static class BoardPanelExtension
{
    /// <summary>Puts a panel over a thing on the board, in the place of the one that is there.</summary>
    public static T Show<T>(this BrisquellEntity thing, T panel)
        where T : BoardPanel
    {
        thing.ReplaceContextUi(panel);
        panel.Link(Contexts.sharedInstance, thing);
        return panel;
    }

    /// <summary>An open card lies over it.</summary>
    public static bool IsBehindCard(this Element part)
    {
        var things = Contexts.sharedInstance.brisquell.GetGroup(BrisquellMatcher.ContextUi);
        foreach (var thing in things)
            if (
                thing.contextUi.Value is BoardPanel { IsExpanded: true } card
                && card.ScreenRect.Overlaps(part.ScreenRect)
            )
                return true;
        return false;
    }
}
