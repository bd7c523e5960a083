namespace Tormel.Game.Base.Ui.Popups;

/// <summary>Invites the player to something: a picture, what it is, yes or not now.</summary>
public abstract class OfferPopup : SimplePopup
{
    protected void Offer(
        string picture,
        string title,
        string text,
        Action accept,
        string acceptText = Localization.KeyAnswerPlay,
        string refuseText = Localization.KeyAnswerNotNow,
        Action? refuse = null
    )
    {
        Figure(picture, 460);
        Add(
            Kit.Title(title),
            Kit.Copy(text),
            MainAnswer(acceptText, accept),
            Answer(refuseText, refuse)
        );
    }
}
