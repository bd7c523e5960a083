using Tormel.Game.Builder.Effects;

namespace Tormel.Game.Builder.Stage;

/// <summary>Big words for big moments: a new level, new land, a wonder.</summary>
static class Cheer
{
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
        // Below the first clouds, where a button may just have come.
        layer.Put(label.At(new(0.5f, 0.47f)));
        // A little askew: nobody measures joy.
        label.LocalRotation = Rotations.FromEuler(new(0, 0, RandomService.View.Int(-6, 7)));
        if (type is UiEffectType.BoardComplete or UiEffectType.LevelUp)
            layer.Put(new Confetti());
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.PunchScale(label, new(0.5f, 0.5f, 0), 0.4f))
            .At(0.9f, Tweens.Scale(label, 0.5f, 1.3f))
            .With(Tweens.Alpha(label, 0, 1.3f))
            .OnComplete(label.Destroy);
    }
}
