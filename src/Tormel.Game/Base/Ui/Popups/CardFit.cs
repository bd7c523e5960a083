namespace Tormel.Game.Base.Ui.Popups;

/// <summary>
/// Keeps a popup inside the window, however much stands on its card: first the figure on the card gets smaller, then the card
/// itself.
/// </summary>
/// <param name="hasCounters">What the player owns is shown at the upper edge.</param>
sealed class CardFit(Panel card, StandingFigure? figure, Func<bool> hasCounters) : Behaviour
{
    const float Margin = 24;
    const float CounterRoom = 140;

    /// <summary>How far figures reach up from their feet, as a share of their picture.</summary>
    const float FigureHeight = 0.58f;
    const float SmallestFigure = 0.6f;

    float fitted;

    protected override void OnUpdate()
    {
        var height = card.Size.Y;
        if (height == fitted)
            return;
        fitted = height;
        var middle = Screen.ColumnHeight / 2 + card.AnchoredPosition.Y;
        var above = Screen.ColumnHeight - middle - (hasCounters() ? CounterRoom : Margin);
        var below = middle - Margin - card.Lip;
        var tall = figure == null ? 0 : figure.Size.Y * FigureHeight;
        var share = MathF.Min(
            1,
            MathF.Min(below / (height / 2), above / (height / 2 + tall * SmallestFigure))
        );
        card.LocalScale = new(share, share, 1);
        if (figure == null)
            return;
        var room = (above / share - height / 2) / tall;
        figure.LocalScale = new(Math.Clamp(room, SmallestFigure, 1));
    }
}
