using Tormel.Game.Progression.MysteryBox;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Progression.GiftBoxes;

/// <summary>
/// Offers the level's gift box for a short break. Then some taps open it. However the popup closes, the player keeps what was
/// earned and the level ends.
/// </summary>
[ViewAsset("Tormel GiftBoxPopUp")]
public sealed class GiftBoxPopup : RewardPopup
{
    /// <summary>How much larger each tap makes the next jump.</summary>
    const float TapStrength = 0.08f;

    GiftFigure box = null!;
    Column content = null!;
    Treasure? treasure;
    int taps;
    bool isOpen;

    static ITormelGiftBoxConfig Config => Configs.TormelGiftBox;

    protected override void Build()
    {
        (treasure, taps, isOpen) = (null, 0, false);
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
        if (!Config.HideAdButton)
        {
            UiButton take = null!;
            take = Button(
                () => Ask(take, "OnGetGift"),
                UiButtonStyle.Sun,
                Icon("video", 72),
                Text(Localization.KeyGiftBoxGetGift, new(60, FontWeight.Black, Tones.Ink))
            );
            content.Put(At(Config.ShowDelay, take.Sized(720, 172)));
        }
        WayBack = Button(Localization.KeyGiftBoxLoseGift, Decline, UiButtonStyle.Light)
            .Sized(720, 140);
        content.Put(At(Config.ShowDelay + Config.LoseGiftDelay, WayBack));
    }

    void Ask(Element asker, string details) =>
        RewardOffer.Ask(
            asker,
            new AdCallParameters("gift_box", "GiftBoxPopUpView", details),
            Unwrap
        );

    void Decline()
    {
        Tracking.Instance.TrackGiftBox(isOpened: false);
        Close();
    }

    /// <summary>From here on the gift is the player's.</summary>
    void Unwrap()
    {
        if (treasure != null)
            return;
        treasure = GiftBoxService.Open();
        Tracking.Instance.TrackGiftBox(isOpened: true);
        // The break may have outlasted the popup.
        if (!IsLinked)
            return;
        if (Config.TapsToOpen < 1)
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
        Timeline
            .In(Scope)
            .Then(Tweens.PunchScale(box, new Vector3(0.1f + taps * TapStrength), 0.4f, 2))
            .Unscaled = true;
        Sounds.Play(Sound.BlockBump);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        if (treasure == null)
        {
            if (Config.HideAdButton)
                Ask(box, "OnBoxButton");
        }
        else if (++taps >= Config.TapsToOpen)
            Open();
    }

    void Open()
    {
        isOpen = true;
        box.Open();
        Sounds.Play(Configs.Skin.SkinFull);
        Celebrate();
        var texts = Localization.Current;
        var isSkin = treasure!.SkinId != null;
        Show(
            Title(
                isSkin
                    ? $"{texts[Localization.KeySkinProgressUnlockedLabel]} {texts[treasure.Name]}"
                    : texts.GiftBoxCurrencyReward(treasure.Name.TrimStart('+'))
            ),
            isSkin ? Well(Icon(treasure.Picture, 150)) : Tile(treasure.Picture, treasure.Name),
            WayBack = MainButton(Localization.KeyLevelCompleteContinue, Close)
        );
        PayOnce(1);
    }

    void Show(params ReadOnlySpan<Element> parts)
    {
        foreach (var old in content.Children.ToArray())
            old.Destroy();
        content.Put(parts);
    }

    protected override void Pay(int times) => GiftBoxService.Pay(box.ScreenRect.Center);

    /// <summary>The level waits for this.</summary>
    public override void OnDestroyed(GameEntity entity)
    {
        base.OnDestroyed(entity);
        if (Contexts.game.giftBoxToCollectEntity is not { } offered)
            return;
        EndlessGiftBoxes.Count(Contexts.game, offered);
        offered.isGiftBoxToCollect = false;
        offered.isLevelCompleteBlocker = false;
        offered.isDestroyed = true;
    }
}
