using Tormel.Game.Blocks.Skins;
using Tormel.Game.Features.Skins.Pictures;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.Modes.Endless.LevelUp;

/// <summary>The way to the next prize, which fills up by what was cleared since it was last seen.</summary>
sealed class MilestoneProgressView : Row
{
    public const float FillSeconds = 1.5f;

    readonly EndlessMilestones.Milestone goal;
    readonly int from;
    readonly int to;
    readonly UiLabel title = Caption(Localization.KeyEndlessMilestoneUnlockLabel);
    readonly UiLabel count = Text("", new(38, FontWeight.Black, Tones.Ink), TextAlign.Right);
    readonly Bar bar = new() { From = Tones.Sun, To = static (_, _) => Color.Hex(0xFF9A2E) };
    readonly UiIcon prize;

    /// <summary>Where coins fly from.</summary>
    public Vector2 Middle => prize.ScreenRect.Center;

    public bool IsReached => to >= goal.Next;

    /// <param name="from">Blocks that were cleared when it was last seen.</param>
    /// <param name="skin">What is won; coins without one.</param>
    public MilestoneProgressView(int from, int to, SkinData? skin)
    {
        (this.from, this.to) = (from, to);
        goal = EndlessMilestones.After(from);
        prize = Icon(
            skin == null ? Configs.TormelEndless.CurrencyMilestoneSprite : SkinPicture.Of(skin),
            120
        );
        Spacing = 32;
        var progress = Column(Row(title.Growing(), count), bar.High(52));
        progress.Across = Align.Stretch;
        progress.Spacing = 12;
        this.Put(progress.Growing(), prize);
        Show(from);
    }

    public void FillUp(Scope scope) =>
        Timeline
            .In(scope)
            .Then(Tweens.Float(from, to, FillSeconds, Show).By(Ease.OutSine))
            .Unscaled = true;

    /// <summary>The prize is won.</summary>
    public void Celebrate(Scope scope, string name)
    {
        Sounds.Play(Configs.Skin.SkinFull);
        title.LocalizeTextKey = name;
        title.Tone = Tones.Accent;
        count.LocalizeTextKey = "";
        Timeline.In(scope).Then(Tweens.PunchScale(prize, new(0.3f, 0.3f, 0), 0.6f, 4)).Unscaled =
            true;
    }

    void Show(float blocks)
    {
        var length = goal.Next - goal.Last;
        var done = Math.Min((int)MathF.Round(blocks) - goal.Last, length);
        count.LocalizeTextKey = $"{Grouped(done)} / {Grouped(length)}";
        bar.Value = (blocks - goal.Last) / length;
    }
}
