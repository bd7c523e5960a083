using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.ChallengeLives;

/// <summary>How many lives there are for challenges, when the next one comes, and one more for a short break.</summary>
[ViewAsset("LifeStorePopup")]
public sealed class LifeStorePopup : Popup, IAnyLifeListener, IAnyLifeTimerListener
{
    readonly UiLabel amount = new("", UiLabelStyle.PopupTitle);
    readonly UiLabel next = new("", UiLabelStyle.Copy);
    UiButton more = null!;

    protected override void Build()
    {
        more = BreakButton(Localization.KeyLifeStoreGetButtonTitleGet, static button =>
            RewardOffer.Ask(button, new AdCallParameters("life", "get_life"), static () =>
                LifeService.Add(1)
            )
        );
        var lives = Well(Icon("heart", 120), amount);
        lives.Along = Align.Center;
        Add(Title(Localization.KeyLifeStorePopupTitle), lives.Wide(784), next, more);
        CloseButton();
        Scope.Listen<IAnyLifeListener>(this);
        Scope.Listen<IAnyLifeTimerListener>(this);
        Show();
    }

    public void OnAnyLife(GameEntity entity, int value) => Show();

    public void OnAnyLifeTimer(GameEntity entity, float value) => Show();

    void Show()
    {
        var texts = Localization.Current;
        var isFull = LifeService.Lives >= Configs.Challenge.MaxLifeAmount;
        amount.LocalizeTextKey = texts.LifeAmount($"{LifeService.Lives}");
        more.IsEnabled = !isFull;
        next.LocalizeTextKey =
            isFull || !Contexts.game.hasLifeTimer
                ? Localization.KeyLifeStoreGetButtonTitleFull
                : texts.LifeCooldown(
                    TimeText.Countdown(
                        TimeSpan.FromSeconds(MathF.Ceiling(Contexts.game.lifeTimer.Value))
                    )
                );
    }
}
