using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.Levels.Categories;

/// <summary>One level to choose: won, next or still closed.</summary>
public sealed class LevelTile : UiButton
{
    /// <param name="next">The first level of the group that isn't won.</param>
    public LevelTile(int level, int next)
        : base(Content(level, next))
    {
        Style = level == next ? UiButtonStyle.Sun : UiButtonStyle.Light;
        SizeDelta = new(232, 200);
        IsInteractable = level <= next;
        Alpha = IsInteractable ? 1 : 0.6f;
        AddClickListener(_ => LevelChoice.Play(level));
    }

    static Column Content(int level, int next)
    {
        var column = Column(
            Text($"{level + 1}", new(72, FontWeight.Black, Tones.Ink)),
            level < next ? Icon("check", 44, Tones.Mint)
                : level == next ? Icon("play", 44, Tones.Ink)
                : Icon("lock", 44, Tones.Mute)
        );
        column.Spacing = 10;
        return column;
    }
}
