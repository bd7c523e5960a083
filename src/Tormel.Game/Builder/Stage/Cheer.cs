using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Stage;

/// <summary>Big words for big moments: a new level, new land, a wonder.</summary>
static class Cheer
{
    const float FlightAfter = 0.25f;

    /// <summary>Seconds for which nothing else should come: the words are read, and a new level has landed.</summary>
    const float ReadingTime = 1;
    const float LevelTime = 1.8f;

    static UiLabel? last;
    static double endsAt;

    /// <summary>The player is being cheered.</summary>
    public static bool IsOn => endsAt > Host.Current.Clock.UnscaledTime;

    static Cheer() => Statics.OnReset(static () => (last, endsAt) = (null, 0));

    public static void Show(Element layer, UiEffectType type, int level)
    {
        var text = type switch
        {
            UiEffectType.LevelUp => Localization.Current.BuilderCheerLevel($"{level}"),
            UiEffectType.NewLand => Localization.KeyBuilderCheerLand,
            UiEffectType.BoardComplete => Localization.KeyBuilderCheerWonder,
            UiEffectType.BoostActive => Localization.KeyBuilderCheerBoost,
            _ => Localization.KeyBuilderCheerExpert,
        };
        var label = new UiLabel(text, new(130, FontWeight.Black, Tones.White))
        {
            Align = TextAlign.Center,
            Shadow = new(Color.Hex(0x1B2F86, 0.55f), 10),
            SizeDelta = new(1040, 180),
        };
        // One at a time: the newer the greater.
        if (last is { IsAlive: true } before)
            before.Destroy();
        last = label;
        endsAt =
            Host.Current.Clock.UnscaledTime
            + (type == UiEffectType.LevelUp ? LevelTime : ReadingTime);
        // Below the first clouds, where a button may just have come.
        layer.Put(label.At(new(0.5f, 0.47f)));
        // A little askew: nobody measures joy.
        label.LocalRotation = Rotations.FromEuler(new(0, 0, RandomService.View.Int(-6, 7)));
        if (type is UiEffectType.BoardComplete or UiEffectType.LevelUp)
            layer.Put(new Confetti());
        if (type == UiEffectType.LevelUp)
            Timeline
                .In(Host.Current.Scope)
                .Wait(FlightAfter)
                .OnComplete(() =>
                {
                    if (label.IsAlive)
                        SendLevel(label.ScreenRect.Center);
                });
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.PunchScale(label, new(0.5f, 0.5f, 0), 0.4f))
            .At(0.9f, Tweens.Scale(label, 0.5f, 1.3f))
            .With(Tweens.Alpha(label, 0, 1.3f))
            .OnComplete(() =>
            {
                if (label.IsAlive)
                    label.Destroy();
            });
    }

    static void SendLevel(Vector2 from) =>
        Contexts
            .sharedInstance.brisquell.CreateEntity()
            .AddPlayerLevelAnimation(new(from + new Vector2(0, 190), 0));
}
