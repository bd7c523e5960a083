using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Skins.Pictures;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Skins.Progress;

/// <summary>The track as a line with its prizes over it. The next one stands out and fills up.</summary>
sealed class SkinTrackView : Element
{
    public const float FillSeconds = 0.7f;

    const float PrizeSize = 168;
    const float StopSize = 130;
    const float LineHeight = 92;

    /// <summary>From the middle of the line to the lower edge of what stands over it.</summary>
    const float Gap = 36;

    /// <summary>With its round ends it is as wide as the rows below.</summary>
    const float LineWidth = 748;

    readonly SkinTrackRow row;
    readonly MilestoneBar line;
    readonly ProgressRing ring;
    Timeline? filling;
    readonly UiLabel label = Text("", new(40, FontWeight.Black, Tones.Accent), TextAlign.Center);

    /// <summary>Where coins fly from.</summary>
    public Vector2 Middle => ring.ScreenRect.Center;

    public SkinTrackView(SkinTrackRow row)
        : base("skin track")
    {
        this.row = row;
        line = new MilestoneBar(Along(row.Before)).Sized(LineWidth, 56);
        ring = new ProgressRing(PrizeSize, Share(row.Before));
        ShowPrize(
            row.Target.Data.MysteryUntilUnlocked
                ? Icon("question", 100)
                : PictureOf(row.Target, row.Target.Icon)
        );
        for (var i = 0; i < row.Stops.Length; i++)
        {
            var stop = i == row.TargetIndex ? ring : Stop(i);
            line.Put(PlaceOf(i), stop, Gap + stop.SizeDelta.Y / 2);
        }
        this.Put(
            line.At(new(0.5f, 0), y: LineHeight),
            label.Sized(LabelWidth, 48).At(new(PlaceOf(row.TargetIndex), 0), y: 30)
        );
        Show(row.Before);
    }

    protected override Vector2 Measure(float width) => new(LineWidth, LineHeight + Gap + PrizeSize);

    Element Stop(int i)
    {
        var stop = row.Stops[i];
        Element picture = stop
            is { Skin: { ProgressIconOverride: null } skin, Data.MysteryUntilUnlocked: false }
            ? new SkyTile(skin, StopSize)
            : Icon(stop.Data.MysteryUntilUnlocked ? "question" : stop.Icon, 92, Tones.Mute);
        if (i < row.TargetIndex)
            picture.Put(new DoneMark(40).At(new(1, 0), -4, 4));
        else if (stop.Skin == null)
            picture.Alpha = 0.75f;
        return picture;
    }

    /// <summary>A skin fills the whole ring with its sky.</summary>
    static Element PictureOf(SkinTrackStop stop, string icon)
    {
        const float size = PrizeSize * 0.8f;
        return stop.Skin is { ProgressIconOverride: null } skin
            ? new SkyTile(skin, size) { Clips = true, ClipRadius = size / 2 }
            : Icon(icon, 100);
    }

    void ShowPrize(Element picture)
    {
        foreach (var old in ring.Children.ToArray())
            old.Destroy();
        ring.Put(picture.At(new(0.5f)));
    }

    public void FillUp()
    {
        if (row.Now == row.Before)
            return;
        ring.FillTo(Share(row.Now), FillSeconds);
        line.FillTo(Along(row.Now), FillSeconds);
        filling = Timeline.In(Host.Current.Scope);
        filling.Then(
            Tweens.Float(row.Before, row.Now, FillSeconds, share => Show(share)).By(Ease.OutSine)
        );
    }

    /// <summary>It is reached: what was hidden is seen.</summary>
    public void Reveal()
    {
        filling?.Stop(complete: true);
        Sounds.Play(Configs.Skin.SkinFull);
        ShowPrize(PictureOf(row.Target, row.Target.Prize));
        Say(row.Target.Skin is { } skin ? skin.LocalizedName : $"+{Grouped(LevelEndCoins.Amount)}");
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.PunchScale(ring, new(0.2f, 0.2f, 0), 0.5f, 7))
            .Unscaled = true;
    }

    public void Say(string text) => label.LocalizeTextKey = text;

    void Show(float percent) => Say(Kit.Percent(percent));

    /// <summary>As far as it can reach on both sides.</summary>
    float LabelWidth
    {
        get
        {
            var place = PlaceOf(row.TargetIndex);
            return 2 * LineWidth * Math.Min(place, 1 - place);
        }
    }

    /// <summary>On the line, between the prize reached last and the next one.</summary>
    float Along(int percent)
    {
        var start = row.TargetIndex > 0 ? PlaceOf(row.TargetIndex - 1) : 0;
        return float.Lerp(start, PlaceOf(row.TargetIndex), Share(percent));
    }

    static float Share(int percent) => percent / (float)SkinTrack.Full;

    float PlaceOf(int stop) => (stop + 0.5f) / row.Stops.Length;
}
