namespace Tormel.Game.Features.MainTrack.Ending;

/// <summary>The level is lost: go on for a break or coins, or start again.</summary>
public abstract class FailPopup : SimplePopup
{
    /// <summary>The level's end is heard already.</summary>
    protected override Sound OpeningSound => Sound.None;

    /// <param name="revive">What a watched break brings; without it the level can only be started again.</param>
    /// <param name="restartText">Where giving up means something else than another try.</param>
    protected void Fail(
        string title,
        string text,
        Action restart,
        Action? revive = null,
        string reviveText = Localization.KeyAnswerGoOn,
        AdCallParameters? place = null,
        string restartText = Localization.KeyLevelFailContinue
    )
    {
        Figure(new StandingFigure("mascot-sad"), shines: false);
        Add(Kit.Heading(At(TitleTime, Kit.Title(title)), At(SublineTime, Kit.Copy(text))));
        if (revive == null || place is not { } offer)
            Add(At(1.5f, MainAnswer(restartText, restart)));
        else
            Add(
                At(1.5f, ReviveButton(reviveText, revive, offer)),
                // Nobody gives up by a tap that was meant for a block: it can be pressed after 3.9 seconds.
                At(3.7f, Answer(restartText, restart))
            );
    }

    protected override void Skip() => LevelRestart.AfterFail();

    UiButton ReviveButton(string text, Action revive, AdCallParameters place) =>
        Kit.BreakButton(text, button => RewardOffer.Ask(button, place, () => End(revive)));

    void End(Action revive)
    {
        revive();
        Close();
    }
}
