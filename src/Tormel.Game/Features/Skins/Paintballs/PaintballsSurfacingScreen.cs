using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>The first drops of paint: what they are good for, and the way there.</summary>
[ViewAsset(nameof(PaintballsSurfacingScreen))]
public sealed class PaintballsSurfacingScreen : SimplePopup
{
    protected override void Build()
    {
        Figure(Configs.Paintballs.Dioramas[0].Buildings[^3].Model, 1000);
        Add(
            At(TitleTime, Title(Localization.KeyPaintballsPopupTitle)),
            At(SublineTime, Copy(Localization.KeyPaintballsPopupCopy)),
            At(
                0.6f,
                MainAnswer(Localization.KeyPaintballsPopupStart, () =>
                    PaintballsScreen.Open(Contexts.game)
                )
            ),
            At(1.5f, Answer(Localization.KeyPaintballsNoThanks))
        );
    }
}
