using Tormel.Game.Features.Progression.GiftBoxes;
using Tormel.Game.Features.Skins.Pictures;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Progression.GiftBar;

/// <summary>How near the next gift is, at the end of a level. A full bar brings it.</summary>
sealed class GiftBarRow : Row, IAnyGiftBoxResultListener
{
    const float FillSeconds = 1;
    const float GiftDelay = 0.6f;

    readonly Scope scope;
    readonly Bar bar;
    readonly UiLabel percent = Text("", new(38, FontWeight.Black, Tones.Ink));
    readonly UiLabel name = Caption(Localization.KeyGiftBoxNext);
    readonly Element place = new("gift") { SizeDelta = new(188, 136) };
    readonly Node gift;

    public static bool IsOpen => Configs.GiftBox.Enabled;

    /// <param name="scope">The life of the popup it stands on.</param>
    public GiftBarRow(Scope scope)
    {
        this.scope = scope;
        var before = GiftBarService.LastWin.Before;
        bar = new Bar(Share(before)) { From = Tones.Sun, To = (theme, _) => theme.Sun.Lip };
        var column = Column(Row(name.Growing(), percent), bar.High(44));
        column.Across = Align.Stretch;
        column.Spacing = 10;
        place.Put(MovingToy("gift-box", 190, out gift, height: 1.5f).At(new(0.5f)));
        Spacing = 16;
        this.Put(column.Growing(), place);
        Show(before);
        scope.Listen<IAnyGiftBoxResultListener>(this);
    }

    public void FillUp()
    {
        var (before, now) = GiftBarService.LastWin;
        if (now == before && now < GiftBarService.Full)
            return;
        bar.FillTo(Share(now), FillSeconds);
        var filling = Begin();
        filling.At(
            0,
            Tweens.Float(before, now, FillSeconds, value => Show(value)).By(Ease.OutSine)
        );
        filling.At(0, Tweens.RotateByLocal(gift, new(0, 360, 0), FillSeconds).By(Ease.OutCubic));
        filling.At(FillSeconds, Tweens.PunchPosition(gift, new(0, 0.12f, 0), 0.4f, 2, 0));
        if (now < GiftBarService.Full)
            return;
        filling.At(FillSeconds, () => Sounds.Play(Configs.Skin.SkinFull));
        filling.At(FillSeconds + GiftDelay, () =>
            Contexts.sharedInstance.game.Open<GiftBarPopup>()
        );
    }

    public void OnAnyGiftBoxResult(
        GameEntity entity,
        string skinId,
        bool collected,
        GiftBoxRewardType rewardType,
        int rewardAmount
    )
    {
        bar.FillTo(0);
        if (!collected)
        {
            percent.LocalizeTextKey = "";
            name.LocalizeTextKey = Localization.KeySkinProgressLostLabel;
            return;
        }
        var skin = Contexts.sharedInstance.game.GetEntityWithSkinId(skinId)?.skinData.Value;
        percent.LocalizeTextKey = skin == null ? $"+{rewardAmount}" : "";
        name.LocalizeTextKey = skin?.LocalizedName
            ?? Localization.Current[Localization.KeySkinProgressUnlockedLabel];
        foreach (var old in place.Children.ToArray())
            old.Destroy();
        place.Put(
            Icon(skin == null ? Configs.GiftBox.CurrencySprite : SkinPicture.Of(skin), 116)
                .At(new(0.5f))
        );
    }

    static float Share(int percent) => percent / (float)GiftBarService.Full;

    void Show(float value) => percent.LocalizeTextKey = Percent(value);

    Timeline Begin()
    {
        var timeline = Timeline.In(scope);
        timeline.Unscaled = true;
        return timeline;
    }
}
