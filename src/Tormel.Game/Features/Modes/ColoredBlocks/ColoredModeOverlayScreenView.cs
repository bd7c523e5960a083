using SkiaSharp;
using Tormel.Game.Features.Modes.Framework.Interface;
using Tormel.Game.Features.Modes.Framework.Visuals;

namespace Tormel.Game.Features.Modes.ColoredBlocks;

/// <summary>The moves that are left, and what is still to clear of each colour.</summary>
[ViewAsset("ColorModeOverlayColors")]
sealed class ColoredModeOverlayScreenView
    : GameModeGameUiView,
        IAnyColorObjectiveListener,
        IAnyColorModeMoveCountListener
{
    const int FewMoves = 5;

    /// <summary>Whoever plays on has read what it says.</summary>
    const float Hurry = 8;

    readonly Dictionary<Color, Objective> objectives = [];
    UiLabel moves = null!;
    Row row = null!;
    Timeline? page;
    int? movesLeft;

    protected override void Build()
    {
        moves = Title("");
        Places.UnderTitle.Put(row = new Row { Spacing = 18 });
        objectives.Clear();
        movesLeft = null;
        Scope.Listen<IAnyColorObjectiveListener>(this);
        Scope.Listen<IAnyColorModeMoveCountListener>(this);
        if (ColoredMode.TutorialSeen.Value == 0)
            Explain(0);
    }

    public void OnAnyColorModeMoveCount(GameEntity entity, int value)
    {
        moves.Source = () =>
            Localization.Current.ColoredBlocksModeMoveCountOverlayMoveCount($"{value}");
        moves.Tone = value <= FewMoves ? Tones.Sun : Tones.Sky;
        if (value < movesLeft)
            page?.TimeScale = Hurry;
        movesLeft = value;
    }

    public void OnAnyColorObjective(GameEntity entity, Color color, int count)
    {
        if (!objectives.TryGetValue(color, out var objective))
            row.Put(objectives[color] = objective = new(color));
        objective.Show(Scope, count);
    }

    /// <summary>Two bubbles, one after the other: what the moves are, and what the colours are.</summary>
    void Explain(int step)
    {
        string[] texts =
        [
            Localization.KeyColoredBlocksModeTutorialPopupMoveCountTutorial,
            Localization.KeyColoredBlocksModeTutorialPopupColorObjectiveTutorial,
        ];
        // The colours come in when it is their turn; until then the first bubble has their place.
        row.Alpha = step == 0 ? 0 : 1;
        if (step == texts.Length)
        {
            ColoredMode.TutorialSeen.Value = 1;
            return;
        }
        page = Explain(
            texts[step],
            step == 0 ? moves : row,
            Configs.ColorMode.TutorialStepDuration,
            () => Explain(step + 1)
        );
    }

    /// <summary>A block of the colour on a plate, and how many are left; a tick at the end.</summary>
    sealed class Objective : Row, IGround
    {
        readonly UiLabel left = Kit.Number("");
        readonly UiIcon done = Kit.Icon("check", 56, Tones.Mint);
        bool isDone;

        public Color Ink => Configs.Theme.Ink;
        public Color Ink2 => Configs.Theme.Ink2;

        public Objective(Color color)
        {
            Height = 108;
            Spacing = 10;
            Padding = new(16, 0, 26, 0);
            this.Put(
                new Picture(KindLooks.PictureOf(color)) { SizeDelta = new(92) },
                left,
                done.Shown(false)
            );
        }

        public void Show(Scope scope, int count)
        {
            if (isDone)
                return;
            isDone = count < 1;
            left.LocalizeTextKey = $"{count}";
            left.Active = !isDone;
            done.Active = isDone;
            Timeline.In(scope).Then(Tweens.PunchScale(this, new(0.2f, 0.2f, 0), 0.15f, 1));
        }

        protected override float Bleed => 48;

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            Shades.Chip(canvas, box, 40);
            canvas.FillBox(box, 40, Configs.Theme.Surface);
        }
    }
}
