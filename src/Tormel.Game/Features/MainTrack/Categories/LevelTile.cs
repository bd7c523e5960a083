/*
 * Builds the button for one level by comparing it with next. With next at 15, tile 14 gets the
 * done mark, 15 the violet style, and 16 a lock, less opacity and no interaction. If the whole
 * group is won, next lies behind its last level and no tile is violet.
 */
namespace Tormel.Game.Features.MainTrack.Categories;

/// <summary>One level to choose: won, next or still closed.</summary>
public sealed class LevelTile : UiButton
{
    /// <param name="next">The first level of the group that isn't won.</param>
    public LevelTile(int level, int next)
        : base(Content(level, level <= next))
    {
        Style = level == next ? UiButtonStyle.Violet : UiButtonStyle.Light;
        SizeDelta = new(232, 216);
        Radius = 52;
        IsInteractable = level <= next;
        Alpha = IsInteractable ? 1 : 0.6f;
        if (level < next)
            this.Put(new DoneMark(56).At(Vector2.One, -18, -18));
        AddClickListener(_ => LevelChoice.Play(level));
    }

    static Column Content(int level, bool isOpen)
    {
        var column = Kit.Column(
            isOpen
                ? new Picture(LevelPicture.Of(level)).Sized(124, 124)
                : Kit.Icon("lock", 60, Tones.Mute),
            Kit.Text($"{level + 1}", new(46, FontWeight.Black, Tones.Ink))
        );
        // The lock is much smaller than the picture, 60 against 124, so a wider gap makes up for
        // part of the height.
        column.Spacing = isOpen ? 4 : 30;
        return column;
    }
}
