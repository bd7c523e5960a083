using SkiaSharp;
using Tormel.Game.League.Rivals;
using Tormel.Game.Ui.Flags;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Game.League.Popups;

/// <summary>One line of the league: place, flag, name and moves. The player's own is violet.</summary>
sealed class LeaderboardRankElementView : Row, IGround
{
    public const float RowHeight = 92;

    readonly UiLabel rank = Text("", UiLabelStyle.SmallNumber);
    readonly Flag flag = new(width: 78);
    readonly NameLabel name = Name("", new(40, FontWeight.Black, Tones.Ink));
    readonly UiLabel moves = Text("", new(38, FontWeight.Bold, Tones.Ink2), TextAlign.Right);
    readonly UiIcon icon = Icon("blocks", 38, Tones.Mute);
    bool isPlayer;

    public Color Ink => isPlayer ? Color.White : Configs.Theme.Ink;
    public Color Ink2 => isPlayer ? Color.White : Configs.Theme.Ink2;

    public int Rank { get; private set; }

    public LeaderboardRankElementView()
    {
        Height = RowHeight;
        Padding = new(32, 0);
        Spacing = 22;
        this.Put(rank.Wide(112), flag, name.Growing(), moves.Wide(118), icon);
    }

    public void Show(int place, Rival rival, int moveCount)
    {
        SetPlayer(false);
        Rank = place;
        rank.LocalizeTextKey = Grouped(place);
        flag.Code = rival.Flag;
        name.Text = rival.Name;
        moves.LocalizeTextKey = Grouped(moveCount);
    }

    /// <summary>The player's own line.</summary>
    public void ShowPlayer(int place)
    {
        var game = Contexts.sharedInstance.game;
        Show(
            place,
            new(game.leaderboardPlayerName.Value, game.leaderboardPlayerFlagId.Value),
            game.leaderboardTotalMoveAmount.Value
        );
        SetPlayer(true);
    }

    /// <summary>Another place for whoever is shown.</summary>
    public void MoveTo(int place)
    {
        if (place == Rank)
            return;
        Rank = place;
        rank.LocalizeTextKey = Grouped(place);
    }

    protected override float Bleed => isPlayer ? 60 : 0;

    protected override void Draw(SKCanvas canvas)
    {
        var (theme, box) = (Configs.Theme, Shapes.Box(0, 0, Size.X, Size.Y));
        if (isPlayer)
        {
            Shades.Button(canvas, box, 36, 0);
            canvas.FillBox(box, 36, theme.Violet.Top, theme.Violet.Face);
        }
        else
            canvas.FillBox(box, 36, theme.Well);
    }

    void SetPlayer(bool value)
    {
        if (isPlayer == value)
            return;
        isPlayer = value;
        // The texts take their colours from it.
        rank.Redraw();
        name.Redraw();
        moves.Redraw();
        Redraw();
    }
}
