/*
 * Builds the modal screen of a season and keeps it in step with the pass. Link reads the pass,
 * puts the list of levels and the header on a sheet, listens for level changes and plans the first
 * scroll. A changed level or a claimed reward ends in Refresh, which lets the existing rows and
 * the progress bar read the pass again instead of building them anew. Link has to run before Show:
 * the scroll depends on whether the screen was seen before, and Show sets that flag.
 */
using SkiaSharp;
using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>All levels of a season with their rewards, the first one at the foot. It is dressed in the season's colours.</summary>
[ViewAsset("BattlePassMainScreen")]
public sealed class BattlePassMainScreenView : ModalUiScreen, IAnyBattlePassLevelListener
{
    /// <summary>
    /// In ascending order whatever order they are drawn in: rows[0] is level number 1.
    /// ScrollToCurrentLevel relies on it.
    /// </summary>
    readonly List<LevelRow> rows = [];
    BattlePassEntity pass = null!;
    Sheet? sheet;
    SeasonProgress progress = null!;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        // Link may run again on the same view. The parent of the sheet is the back area built
        // below, so destroying it takes the whole former content along, and rows must be emptied
        // or Refresh would reach rows that are gone.
        sheet?.Parent?.Destroy();
        rows.Clear();
        pass = BattlePassService.Of(entity);
        var colors = new SeasonColors(pass.battlePassConfig.Value.Look);
        sheet = new Sheet(colors, BuildList(colors));
        // Put after the sheet's own children, so the header and the hem that hangs from it lie
        // over the scrolled rows.
        sheet.Put(BuildHeader(colors));
        var back = new BackAreaView(this) { ModalCategory = ModalCategory.Screen };
        back.Put(sheet);
        Root.Put(back);
        Scope.Listen<IAnyBattlePassLevelListener>(this);
        // Needs the rows from BuildList and the seen flag as it was before Show.
        ScrollToCurrentLevel();
    }

    Column BuildList(SeasonColors colors)
    {
        var list = new Column
        {
            Along = Align.Start,
            Across = Align.Stretch,
            Padding = new(0, 130, 0, 60),
        };
        // A lookup gives an empty sequence for a level without rewards, where a dictionary would
        // throw. Reward levels count from zero, like the index below.
        var rewards = Contexts
            .battlePass.GetBattlePassRewards(pass.battlePassId.Value)
            .ToLookup(static reward => reward.battlePassRewardLevel.Value);
        // The column fills from the top, so the last level goes in first. Each row is inserted at
        // the front of rows to keep that list ascending: three levels are put as 2, 1, 0 while
        // rows ends up as 0, 1, 2.
        for (var level = pass.battlePassConfig.Value.Levels.Count - 1; level >= 0; level--)
        {
            var row = new LevelRow(pass, level, rewards[level], colors, RewardTaken);
            rows.Insert(0, row);
            list.Put(row);
        }
        return list;
    }

    SeasonHeader BuildHeader(SeasonColors colors)
    {
        var look = colors.Look;
        var header = new SeasonHeader(look);
        BackButton = Kit.IconButton("back", 52);
        // Kept in a field because Refresh has to reach it after the header is built.
        progress = new SeasonProgress(pass);
        var title = new UiLabel(look.Title, new(78, FontWeight.Black, Tones.White))
        {
            Shadow = new(look.Lip.WithAlpha(0.55f), 7),
            SizeDelta = new(500, 90),
            Align = TextAlign.Left,
        };
        // The upper left corner. Anchored positions count upwards, so -84 means 84 below the top
        // edge.
        var corner = Vector2.UnitY;
        header.Put(
            new Picture(look.Mascot).Sized(440, 440).At(Vector2.One, -232, -244),
            BackButton.At(corner, 32, -84).PivotAt(0, 0.5f),
            title.At(corner, 156, -84).PivotAt(0, 0.5f),
            BuildPills().At(corner, 40, -196).PivotAt(0, 0.5f),
            progress.At(corner, 16, -346).PivotAt(0, 0.5f),
            new TrackName(Localization.KeyBattlePassFree, colors.Tile, colors.Ink).At(
                new(0, 0),
                244,
                -72
            ),
            new TrackName(Localization.KeyBattlePassPremium, colors.Extra, look.ExtraInk).At(
                new(1, 0),
                -244,
                -72
            )
        );
        return header;
    }

    /// <summary>Time left, the booster while it runs, and the way to the explanation.</summary>
    Row BuildPills()
    {
        var info = Kit.Button(
            () => BattlePassService.ShowIntroPopup(pass),
            UiButtonStyle.Light,
            Kit.Icon("info", 40)
        );
        // The two pills get the scope and listen for their own countdowns, which is why Refresh
        // leaves them out.
        var pills = Kit.Row(
            new TimePill(pass, Scope),
            new BoosterPill(pass, Scope),
            info.Sized(72, 72)
        );
        (pills.Along, pills.Width, pills.Spacing) = (Align.Start, 640, 14);
        return pills;
    }

    public override void Show(Action<ModalStageView>? onComplete = null)
    {
        base.Show(onComplete);
        // The pass is saved the first time alone; later calls leave before anything is written.
        if (pass.isBattlePassScreenSeen)
            return;
        pass.isBattlePassScreenSeen = true;
        BattlePassSaves.Save(pass);
    }

    public void OnAnyBattlePassLevel(BattlePassEntity entity, int value)
    {
        // The listener hears of any pass, so changes of another one are dropped here.
        if (entity == pass)
            Refresh();
    }

    void Refresh()
    {
        rows.ForEach(static row => row.Refresh());
        progress.Refresh();
    }

    /// <summary>With the very last one there is something to celebrate.</summary>
    void RewardTaken()
    {
        // Tiles call this after a claim has succeeded. All rows are refreshed, not just the one
        // that was pressed.
        Refresh();
        if (pass.areBattlePassAllRewardsClaimed)
            Root.Put(new Confetti());
    }

    /// <summary>The first time the way up to it is shown.</summary>
    void ScrollToCurrentLevel()
    {
        // The level is the number of levels reached, so level 3 leads to index 2, the row that
        // shows 3. Level 0 would give -1 and is clamped to the first row. At least one row is
        // needed, since Clamp throws when its upper bound is below the lower.
        var level = Math.Clamp(pass.battlePassLevel.Value - 1, 0, rows.Count - 1);
        // Read now and not inside the delayed call, by which time Show may have set the flag.
        var isNew = !pass.isBattlePassScreenSeen;
        Scope.After(
            isNew ? 0.25f : 0,
            () => sheet!.List.ShowAt(rows[level], isNew ? 1 : 0),
            unscaled: true
        );
    }

    sealed class Sheet : Element
    {
        readonly SeasonColors colors;

        public ScrollView List { get; }

        public Sheet(SeasonColors colors, Element list)
            : base("sheet")
        {
            this.colors = colors;
            CatchesPointer = true;
            Fill();
            // Stretched over the sheet but shorter by the header's height and held at the foot: a
            // sheet 2000 high leaves the lowest 1530 to the list.
            var body = new Element("body")
            {
                AnchorMin = Vector2.Zero,
                AnchorMax = Vector2.One,
                Pivot = new(0.5f, 0),
                SizeDelta = new(0, -SeasonHeader.Foot),
            };
            List = new ScrollView(list, body);
            List.Fill();
            // The mist comes second so that it covers the rows.
            this.Put(body, new Mist(colors));
        }

        /// <summary>
        /// Draw paints 60 beyond the top and bottom, and the shadow spreads further still.
        /// </summary>
        protected override float Bleed => 160;

        protected override void Draw(SKCanvas canvas)
        {
            var box = new SKRect(0, -60, Size.X, Size.Y + 60);
            Shades.Draw(canvas, box, 0, 0, 90, 0.45f);
            canvas.FillBox(box, 0, colors.PaperTop, colors.PaperBottom);
        }
    }

    /// <summary>Rows that are scrolled up fade away before they get below the names of the two sides.</summary>
    sealed class Mist : Element
    {
        /// <summary>
        /// Down to here the mist is solid; over the remaining 38 of its 150 it fades out. The names
        /// of the tracks are placed 72 below the header, within the solid part.
        /// </summary>
        const float Dense = 112;

        readonly SeasonColors colors;

        public Mist(SeasonColors colors)
            : base("mist")
        {
            this.colors = colors;
            AnchorMin = Vector2.UnitY;
            AnchorMax = Vector2.One;
            Pivot = new(0.5f, 1);
            // Hangs from the header's lower edge, where the visible part of the list begins.
            AnchoredPosition = new(0, -SeasonHeader.Foot);
            Height = 150;
        }

        protected override void Draw(SKCanvas canvas)
        {
            // As the paper is behind it.
            var paper = Color.Lerp(colors.PaperTop, colors.PaperBottom, 0.28f);
            // They overlap a little: between two boxes that only touch, the rows would shine through as a hairline.
            canvas.FillBox(Shapes.Box(0, 0, Size.X, Dense + 3), 0, paper);
            canvas.FillBox(new SKRect(0, Dense, Size.X, Size.Y), 0, paper, paper.WithAlpha(0));
        }
    }

    /// <summary>"Free" and "Extra", over their sides.</summary>
    sealed class TrackName : Element
    {
        readonly Color face;

        public TrackName(string text, Color face, Color ink)
        {
            this.face = face;
            SizeDelta = new(236, 68);
            var label = Kit.Text(text, new(40, FontWeight.Black, (_, _) => ink), TextAlign.Center);
            this.Put(label.Sized(200, 68));
        }

        protected override float Bleed => 16;

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            Shades.Badge(canvas, box, Size.Y / 2);
            canvas.FillBox(box, Size.Y / 2, face);
        }
    }
}
