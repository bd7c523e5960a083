using SkiaSharp;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.League.Lists;

/// <summary>One line of a list of players: place, sign, name and what counts. The player's own is violet.</summary>
public abstract class RankLine : Row, IGround
{
    public const float RowHeight = 92;

    readonly UiLabel rank = Text("", UiLabelStyle.SmallNumber);
    readonly NameLabel name = Name("", new(38, FontWeight.Black, Tones.Ink));
    readonly UiLabel score = Text("", new(38, FontWeight.Bold, Tones.Ink2), TextAlign.Right);
    readonly UiIcon unit = Icon("blocks", 38, Tones.Ink2);
    bool isPlayer;

    public Color Ink => isPlayer ? Color.White : Configs.Theme.Ink;
    public Color Ink2 => isPlayer ? Color.White : Configs.Theme.Ink2;

    public int Rank { get; private set; }

    public int Score
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            score.LocalizeTextKey = Grouped(value);
        }
    } = -1;

    /// <param name="sign">What the player is known by, beside the name.</param>
    protected RankLine(Element sign)
    {
        Height = RowHeight;
        Padding = new(26, 0);
        Spacing = 16;
        this.Put(rank.Wide(108), sign, name.Wide(200).Growing(), score.Wide(106), unit);
    }

    /// <summary>Another place for whoever is shown.</summary>
    public void MoveTo(int place)
    {
        if (place == Rank)
            return;
        Rank = place;
        rank.LocalizeTextKey = Grouped(place);
    }

    protected void Show(int place, string playerName, int playerScore, bool isOwn)
    {
        MoveTo(place);
        name.Text = playerName;
        Score = playerScore;
        if (isPlayer == isOwn)
            return;
        isPlayer = isOwn;
        // The texts take their colours from it.
        rank.Redraw();
        name.Redraw();
        score.Redraw();
        unit.Redraw();
        Redraw();
    }

    protected override float Bleed => isPlayer ? 60 : 0;

    protected override void Draw(SKCanvas canvas) => DrawGround(canvas, this, isPlayer);

    /// <summary>What a line of any ranking stands on; the player's own stands out.</summary>
    public static void DrawGround(SKCanvas canvas, Element line, bool isPlayer)
    {
        var (theme, box) = (Configs.Theme, Shapes.Box(0, 0, line.Size.X, line.Size.Y));
        if (isPlayer)
        {
            Shades.Button(canvas, box, 36, 0);
            canvas.FillBox(box, 36, theme.Violet.Top, theme.Violet.Face);
        }
        else
            canvas.FillBox(box, 36, Tones.Inlay.For(line));
    }
}
