/*
 * Builds the popup that introduces a season, using the mascot, title and token picture from that
 * season's look. Build finds the season through the popup's linked entity, so the link must be
 * there before it runs. The only button leads on to the season's main screen.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.BattlePass.Popups;

/// <summary>Explains a season: where its tokens are and what they bring.</summary>
[ViewAsset("BattlePassIntroPopup")]
public sealed class BattlePassIntroPopup : SimplePopup
{
    protected override void Build()
    {
        var pass = BattlePassService.Of(LinkedEntity);
        var look = pass.battlePassConfig.Value.Look;
        Figure(look.Mascot);
        Add(
            Title(look.Title),
            At(0.3f, Line(look.Token, Localization.KeyBattlePassIntroScreenDescriptionGetTokens)),
            At(0.5f, Line("gift", Localization.KeyBattlePassIntroScreenDescriptionClaimRewards)),
            At(
                0.7f,
                MainAnswer(
                    Localization.KeyBattlePassIntroScreenOkButton,
                    // Opened from the season's own screen, it leads back there.
                    () => BattlePassService.ShowMainScreen(pass, "intro_popup")
                )
            )
        );
    }

    /// <summary>
    /// The label grows to take the width that the fixed 150 by 150 picture leaves.
    /// </summary>
    static Well Line(string picture, string text)
    {
        var label = Copy(text).Growing();
        label.Align = TextAlign.Left;
        return Well(new Picture(picture).Sized(150, 150), label);
    }
}
