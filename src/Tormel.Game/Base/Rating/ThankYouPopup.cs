/*
 * Builds a popup with a figure, two texts and one button, which runs the action that the opener
 * left on the entity.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Base.Rating;

/// <summary>The game thanks the player for coming so far.</summary>
[ViewAsset("AppRatingPopup")]
public sealed class ThankYouPopup : SimplePopup
{
    protected override void Build()
    {
        Figure("mascot");
        Add(
            Heading(
                At(TitleTime, Title(Localization.KeyAppRatingTitle)),
                At(SublineTime, Copy(Localization.KeyAppRatingSubtitle))
            ),
            At(0.8f, MainAnswer(Localization.KeyAppRatingRateButton, Answer), atOnce: true)
        );
    }

    void Answer()
    {
        // The opener adds the data after Open returns, so it is looked up at the click.
        if (LinkedEntity.hasGenericPopupData)
            LinkedEntity.genericPopupData.Value.ButtonAction?.Invoke();
    }
}
