using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Panels;
using Tormel.Game.Builder.Time;

namespace Tormel.Game.Builder.Crates;

/// <summary>How long a special crate waits to be opened.</summary>
sealed class CrateTimer() : BoardPanel("crate timer")
{
    readonly Bar time = new(1) { From = Tones.Sun, To = Tones.Sun };
    readonly UiLabel left = Kit.Text("", new(28, FontWeight.Black, Tones.Ink), TextAlign.Center);

    protected override float Elevation => 0.5f;

    protected override bool ClosesOnPressOutside => false;

    long? End =>
        Thing.hasIapCrate ? Thing.iapCrate.ExpirationTime
        : Thing.hasPremiumCrate ? Thing.premiumCrate.ExpirationTime
        : null;

    int Duration =>
        Thing.hasIapCrate
            ? Configs.Brisquell.IapCrates.Duration
            : Configs.BrisquellRewardedVideos.SpawnChests.PremiumCrateDuration;

    protected override void Build()
    {
        IsSmall = true;
        Put(left, time.Sized(96, 16));
        Expand();
    }

    /// <summary>It is always open, until the crate is.</summary>
    public override void OnActivatedBoardObject(BrisquellEntity entity) { }

    protected override void Refresh()
    {
        if (End is not { } end)
        {
            Collapse();
            return;
        }
        var seconds = (int)Math.Max(0, end - Contexts.TotalSeconds);
        left.LocalizeTextKey = ConversionUtils.ToShortTimer(seconds);
        time.Value = seconds / (float)Duration;
    }
}
