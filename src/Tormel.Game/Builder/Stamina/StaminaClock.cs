using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Stamina;

/// <summary>How long it is until the next point of stamina.</summary>
sealed class StaminaClock : UiLabel
{
    readonly BrisquellContext builder;
    int shown = -1;

    public StaminaClock(BrisquellContext builder)
        : base("", new(25, FontWeight.Bold, Tones.Accent))
    {
        this.builder = builder;
        Add(new Refreshing(Refresh));
    }

    void Refresh()
    {
        var seconds = builder.hasStaminaTimer ? (int)MathF.Ceiling(builder.staminaTimer.Value) : 0;
        if (seconds == shown)
            return;
        shown = seconds;
        LocalizeTextKey =
            seconds > 0
                ? ConversionUtils.ToLongTimer(seconds)
                : Localization.KeyBrisquellPlayerLevelXpMax;
    }
}
