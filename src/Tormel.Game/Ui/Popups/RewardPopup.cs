namespace Tormel.Game.Ui.Popups;

/// <summary>
/// Hands something over. It pays once, whichever button is pressed and also when it is closed from elsewhere, so that
/// nothing shown is ever lost. The back key collects, too.
/// </summary>
public abstract class RewardPopup : Popup
{
    bool isPaid;

    /// <summary>Gives the player what was shown.</summary>
    /// <param name="times">More than 1 after a break was watched for it.</param>
    protected abstract void Pay(int times);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        isPaid = false;
        base.Link(contexts, entity);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        PayOnce(1);
        base.OnDestroyed(entity);
    }

    protected UiButton Collect(string text = Localization.KeyAnswerCollect) =>
        WayBack = Kit.MainButton(text, () => PayAndClose(1));

    /// <summary>A short break multiplies the reward.</summary>
    protected UiButton CollectMore(int times, AdCallParameters place)
    {
        UiButton button = null!;
        button = Kit.Button(
            () => RewardOffer.Ask(button, place, () => PayAndClose(times)),
            UiButtonStyle.Mint,
            Kit.Icon("video", 70),
            Kit.Text($"x{times}", new(64, FontWeight.Black, Tones.Ink))
        );
        return button.Sized(720, 140);
    }

    protected override void Skip() => PayOnce(1);

    void PayAndClose(int times)
    {
        try
        {
            PayOnce(times);
        }
        finally
        {
            Close();
        }
    }

    void PayOnce(int times)
    {
        if (isPaid)
            return;
        isPaid = true;
        Pay(times);
    }
}
