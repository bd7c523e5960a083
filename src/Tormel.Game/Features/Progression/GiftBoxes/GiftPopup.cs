using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Features.Skins.Collection;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>
/// Offers a wrapped box for a short break. Then some taps open it. However the popup closes, the player keeps what was earned.
/// </summary>
public abstract class GiftPopup : RewardPopup
{
    /// <summary>How much higher each tap makes the next jump, in cells.</summary>
    const float TapStrength = 0.04f;
    const float ShakePerTap = 1.4f;
    const float LidTime = 0.4f;

    GiftFigure box = null!;
    Column content = null!;
    int taps;
    bool isOpen;

    /// <summary>What was in the box; null until it was earned.</summary>
    protected Treasure? Treasure { get; private set; }

    /// <summary>Where coins fly from.</summary>
    protected Vector2 BoxMiddle => box.ScreenRect.Center;

    /// <summary>It opens without a break.</summary>
    protected virtual bool IsFree => false;

    /// <summary>A press on the box itself is the only way to it.</summary>
    protected abstract bool HidesButton { get; }
    protected abstract int TapsToOpen { get; }

    /// <summary>Seconds until the button comes in, and until one can say no after that.</summary>
    protected abstract (float Take, float Lose) Delays { get; }

    /// <summary>From here on the gift is the player's.</summary>
    protected abstract Treasure Earn();

    /// <summary>The player lets it go.</summary>
    protected abstract void Refuse();

    protected override void Build()
    {
        (Treasure, taps, isOpen) = (null, 0, false);
        box = new GiftFigure();
        box.Pressed += Tap;
        Figure(box);
        ShowCoins();
        content = Column();
        content.Spacing = 44;
        content.Across = Align.Center;
        Add(content);
        Offer();
    }

    void Offer()
    {
        content.Put(
            Heading(Title(Localization.KeyGiftBoxTitle), Subtitle(Localization.KeyGiftBoxSubtitle))
        );
        var (takeDelay, loseDelay) = Delays;
        if (IsFree)
        {
            content.Put(
                At(takeDelay, WayBack = MainButton(Localization.KeyGiftBoxGetGift, Unwrap))
            );
            return;
        }
        if (!HidesButton)
            content.Put(
                At(
                    takeDelay,
                    BreakButton(Localization.KeyGiftBoxGetGift, take => Ask(take, "OnGetGift"))
                )
            );
        WayBack = Button(Localization.KeyGiftBoxLoseGift, Decline, UiButtonStyle.Light)
            .Sized(720, 140);
        content.Put(At(takeDelay + loseDelay, WayBack));
    }

    void Ask(Element asker, string details) =>
        RewardOffer.Ask(
            asker,
            new AdCallParameters("gift_box", "GiftBoxPopUpView", details),
            Unwrap
        );

    void Decline()
    {
        if (Treasure == null)
            Refuse();
        Close();
    }

    void Unwrap()
    {
        if (Treasure != null)
            return;
        Treasure = Earn();
        // The break may have outlasted the popup.
        if (!IsLinked)
            return;
        if (TapsToOpen < 1)
        {
            Open();
            return;
        }
        Show(
            Subtitle(Localization.KeyGiftBoxSubtitle),
            WayBack = MainButton(Localization.KeyGiftBoxTapToOpen, Tap)
        );
    }

    void Tap()
    {
        if (isOpen)
            return;
        box.Bounce(0.06f + taps * TapStrength);
        Sounds.Play(Sound.BlockBump);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        if (Treasure == null)
        {
            if (IsFree)
                Unwrap();
            else if (HidesButton)
                Ask(box, "OnBoxButton");
        }
        else if (++taps >= TapsToOpen)
            Open();
        else
            box.Shake(taps * ShakePerTap);
    }

    void Open()
    {
        isOpen = true;
        box.Open();
        Sounds.Play(Configs.Skin.SkinFull);
        Celebrate();
        var isSkin = Treasure!.SkinId != null;
        var title = Title(Localization.KeyGiftBoxTitle);
        var prize = isSkin
            ? Well(Icon(Treasure.Picture, 150))
            : Tile(Treasure.Picture, Treasure.Name);
        Show(title, prize, WayBack = MainButton(Localization.KeyLevelCompleteContinue, Close));
        // What was inside is told once the lid is off.
        Entrance
            .Play(Scope, new(LidTime + 0.1f, prize), new(LidTime + 0.5f, WayBack))
            .At(LidTime, () =>
                title.LocalizeTextKey = isSkin
                    ? SkinNews.Of(Treasure.Name)
                    : Localization.Current.GiftBoxCurrencyReward($"{Treasure.Coins}")
            )
            .With(Tweens.PunchScale(title, new(0.1f, 0.1f, 0), 0.4f, 4));
        PayOnce(1);
    }

    void Show(params ReadOnlySpan<Element> parts)
    {
        foreach (var old in content.Children.ToArray())
            old.Destroy();
        content.Put(parts);
    }
}
