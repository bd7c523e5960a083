namespace Tormel.Game.Features.Skins.Selection;

/// <summary>
/// Light that jumps from skin to skin, slower and slower, until it stands on the one that is won. Which one that is, is
/// settled before: the next in order.
/// </summary>
static class SkinRoulette
{
    const float Seconds = 3;

    /// <summary>Where there is nowhere else to jump. A double click has ended by then, and buys no second skin.</summary>
    const float SecondsAlone = 1;

    /// <summary>The jumps, and a little more for the last one to stay.</summary>
    const float Way = 10.9f;
    const int Jumps = 10;

    /// <param name="others">Where the light may stand on the way; none = it stands on the winner from the beginning.</param>
    /// <param name="arrived">The light has come to the winner.</param>
    public static Timeline Spin(
        Scope scope,
        SkinSelectionBase winner,
        IEnumerable<SkinSelectionBase> others,
        Action arrived
    )
    {
        var order = others.OrderBy(static _ => RandomService.Game.Float()).ToArray();
        SkinSelectionBase? shown = null;
        var spinning = Timeline.In(scope);
        spinning.Unscaled = true;
        return spinning.Then(
            Tweens
                .Float(0, Way, order.Length > 0 ? Seconds : SecondsAlone, place =>
                    Light((int)place)
                )
                .By(Ease.OutQuad)
        );

        void Light(int jump)
        {
            var next = jump >= Jumps || order.Length == 0 ? winner : order[jump % order.Length];
            if (next == shown)
                return;
            if (shown != null)
                shown.UnlockBorderActive = false;
            next.UnlockBorderActive = true;
            shown = next;
            Sounds.Play(Sound.Tab, pitch: 1 + 0.04f * jump);
            if (next == winner)
                arrived();
        }
    }
}
