using SkiaSharp;
using Tormel.Engine.Input;

namespace Tormel.Game.Base.Ui.Popups;

/// <summary>
/// Hands something over. It pays once, whichever button is pressed and also when it is closed from elsewhere, so that
/// nothing shown is ever lost. The back key collects, too.
/// </summary>
public abstract class RewardPopup : Popup
{
    bool isPaid;
    double stayedAt = double.NegativeInfinity;
    Action? settle;

    /// <summary>
    /// Seconds for which it stays when it has paid, so that the player sees where the reward goes. Another press ends them.
    /// </summary>
    protected virtual float SecondsToSee => 0;

    /// <summary>Gives the player what was shown.</summary>
    /// <param name="times">More than 1 after a break was watched for it.</param>
    protected abstract void Pay(int times);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        isPaid = false;
        stayedAt = double.NegativeInfinity;
        settle = null;
        base.Link(contexts, entity);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        PayOnce(1);
        base.OnDestroyed(entity);
    }

    protected UiButton Collect(string text = Localization.KeyAnswerCollect)
    {
        var button = Kit.MainButton(text, () => PayAndClose(1));
        // There is nothing left to take; another press only leads on.
        settle = () =>
        {
            button.Style = UiButtonStyle.Light;
            button.Text = Localization.KeyAnswerGoOn;
        };
        return WayBack = button;
    }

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

    /// <summary>
    /// A needle sweeps over a bar. Where the player stops it, a short break multiplies the reward by what it shows; the plain
    /// answer follows a little later.
    /// </summary>
    /// <param name="reward">What is won without a break, shown on the buttons.</param>
    /// <param name="at">Seconds until it comes in.</param>
    /// <param name="besides">What else is won and multiplied, with its icon.</param>
    /// <param name="refuseAfter">Seconds until the plain answer follows, if not as long as after a level.</param>
    /// <param name="mayShowAdvert">Whoever refuses may see an advert, where the tuning wants one.</param>
    protected void AddMultiplier(
        int reward,
        AdCallParameters place,
        float at = 0.7f,
        (string Icon, int Amount)? besides = null,
        float? refuseAfter = null,
        bool mayShowAdvert = true
    )
    {
        var config = Configs.InteractiveCoinMultiplier;
        var bar = new MultiplierBar(
            MultiplierBar.ReadFields(config.InteractiveCoinMultiplierMultipliers)
        );
        var times = Kit.Text("", new(56, FontWeight.Black, Tones.Ink));
        var amount = Kit.Text("", new(56, FontWeight.Black, Tones.Ink));
        var other = Kit.Text("", new(56, FontWeight.Black, Tones.Ink));
        UiButton more = null!;
        more = Kit.Button(
            Stop,
            UiButtonStyle.Sun,
            Kit.Icon("video", 72),
            times,
            Amount(Kit.Icon("coin", 72), 14, amount),
            Amount(new OnPlate(new Picture(besides?.Icon ?? "").Sized(80, 80)), 12, other)
                .Shown(besides != null)
        );
        Show(bar.Multiplier);
        bar.Changed += Show;
        settle = () =>
        {
            bar.IsMoving = more.IsInteractive = false;
            WayBack!.IsInteractive = true;
        };
        Add(
            At(at, bar),
            At(at, more.Sized(720, 172)),
            At(
                at + (refuseAfter ?? config.DelayToShowCancelButtonInSeconds),
                WayBack = Kit.Button(
                        Refuse,
                        UiButtonStyle.Light,
                        Kit.CardTitle(Localization.KeyAnswerCollect),
                        Kit.Coins(reward, size: 48),
                        Amount(
                                new Picture(besides?.Icon ?? "").Sized(70, 70),
                                8,
                                Kit.CardTitle($"{besides?.Amount}")
                            )
                            .Shown(besides != null)
                    )
                    .Sized(720, 140)
            )
        );

        // Toys have air around them in their pictures, coins don't.
        static Row Amount(Element picture, float gap, UiLabel number)
        {
            var row = Kit.Row(picture, number);
            row.Spacing = gap;
            return row;
        }

        void Show(int multiplier)
        {
            // Two prizes leave no room for a word.
            times.LocalizeTextKey =
                besides == null
                    ? Localization.Current.InteractiveCoinMultiplierGetMultiplierLabel(
                        $"{multiplier}"
                    )
                    : $"x{multiplier}";
            amount.LocalizeTextKey = Kit.Grouped(reward * (long)multiplier);
            other.LocalizeTextKey = $"{besides?.Amount * multiplier}";
        }

        void Refuse()
        {
            if (isPaid || !mayShowAdvert || !config.ShowInterstitialOnMultiplierPopupClose)
            {
                PayAndClose(1);
                return;
            }
            bar.IsMoving = more.IsInteractive = WayBack!.IsInteractive = false;
            AdService.Instance.ShowInterstitial(place, _ => PayAndClose(1));
        }

        void Stop()
        {
            bar.IsMoving = false;
            more.IsInteractive = WayBack!.IsInteractive = false;
            // The player sees where the needle stands before the break begins.
            Scope.After(0.5, Ask, slot: "multiplier", unscaled: true);
        }

        void Ask() =>
            RewardOffer.Ask(
                more,
                place,
                () => PayAndClose(bar.Multiplier),
                refused: () =>
                {
                    bar.IsMoving = true;
                    WayBack!.IsInteractive = true;
                }
            );
    }

    protected override void Skip() => PayOnce(1);

    /// <summary>What all buttons that collect do.</summary>
    protected void PayAndClose(int times)
    {
        var now = Host.Current.Clock.UnscaledTime;
        // The second half of a double click hurries nothing.
        if (now - stayedAt < Pointer.DoubleClickSeconds)
            return;
        var stays = !isPaid && SecondsToSee > 0 && IsLinked;
        if (stays)
            stayedAt = now;
        try
        {
            PayOnce(times);
        }
        finally
        {
            if (stays)
            {
                settle?.Invoke();
                Scope.After(SecondsToSee, Leave, slot: "seen", unscaled: true);
            }
            else
                Leave();
        }
    }

    /// <summary>The player has what was shown.</summary>
    protected virtual void Leave() => Close();

    protected void PayOnce(int times)
    {
        if (isPaid)
            return;
        isPaid = true;
        Pay(times);
    }

    /// <summary>A toy on a white plate: it may be as yellow as the button.</summary>
    sealed class OnPlate : Element
    {
        public OnPlate(Element toy)
        {
            SizeDelta = toy.SizeDelta + new Vector2(8);
            this.Put(toy.At(new(0.5f)));
        }

        protected override void Draw(SKCanvas canvas) =>
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), Size.X / 2, Color.White);
    }
}
