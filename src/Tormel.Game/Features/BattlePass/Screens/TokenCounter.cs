/*
 * Shows the tokens and the level while an award is played out, one level step at a time. Show sets
 * the values a step starts from, CountTo runs the number up as tokens land at Target, and Finish
 * raises the level if the step completed it. The caller drives these and supplies the timing.
 * FindingRoom moves the whole row when a popup opens or closes.
 */
using SkiaSharp;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.BattlePass.Season;
using Tormel.Game.Features.BattlePass.Tokens;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>Tokens of the present level, and the level itself.</summary>
sealed class TokenCounter : Row
{
    readonly SeasonLook look;
    readonly Chip chip;
    readonly UiLabel level = Kit.Text("", new(52, FontWeight.Black, Tones.White), TextAlign.Center);

    public string Token => look.Token;

    /// <summary>Where the tokens land.</summary>
    public Vector2 Target => chip.Icon.ScreenRect.Center;

    public TokenCounter(BattlePassEntity pass, BattlePassTokenAwardLevelStep first)
    {
        look = pass.battlePassConfig.Value.Look;
        chip = new Chip(look.Token, first.StartTokenAmount, height: 120);
        Spacing = 20;
        this.Put(chip, new LevelBadge(look, level));
        Add(new FindingRoom());
        Show(first);
    }

    /// <summary>
    /// Jumps without counting, so a step begins at its own amount and not at the last one of the
    /// step before.
    /// </summary>
    public void Show(BattlePassTokenAwardLevelStep step)
    {
        chip.Label.JumpTo(step.StartTokenAmount);
        level.LocalizeTextKey = $"{step.BeforeAwardLevel}";
    }

    /// <summary>Counts while they land.</summary>
    /// <param name="seconds">Until the last one does.</param>
    public void CountTo(int tokens, float seconds)
    {
        // The count takes no longer than the flying delay and is put off so that it ends with the
        // last token. With 2 seconds and a delay of 0.5 it starts after 1.5; with 0.3 seconds it
        // starts at once and lasts 0.3.
        var landing = Math.Min(seconds, Configs.Currency.FlyingMoneyDelay);
        chip.Label.CountTo(tokens, landing, after: seconds - landing);
    }

    /// <summary>A level that is full counts.</summary>
    public void Finish(BattlePassTokenAwardLevelStep step)
    {
        // A step that ends within its level leaves the badge as it is, without sound or motion.
        if (step.AfterAwardLevel == step.BeforeAwardLevel)
            return;
        // Reaching the highest level shows a word instead of the number.
        level.LocalizeTextKey =
            step.AfterAwardLevel < step.MaxLevel
                ? $"{step.AfterAwardLevel}"
                : Localization.KeyBattlePassProgressMaxLevel;
        Sounds.Play(Sound.GoalComplete);
        // The parent of the label is the badge, so the box swells together with its number.
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.PunchScale((Element)level.Parent!, new(0.25f, 0.25f, 0), 0.4f, 4))
            .Unscaled = true;
    }

    /// <summary>Over a popup it stands beside the coins, since the mascot is below; around the pile that is the place of the moves.</summary>
    sealed class FindingRoom : Behaviour
    {
        static readonly Spot overPopup = new(new(330, 82), new(330, 82));

        (bool, Rect)? placedFor;

        protected override void OnUpdate()
        {
            var isOverPopup = ModalService.Instance.HasAnyModalUi;
            // Runs at each update, but the row is placed again just when the popup state or the
            // screen area has changed. placedFor starts as null, so the first update does place
            // it.
            if (placedFor == (isOverPopup, Host.Current.Screen.Area))
                return;
            placedFor = (isOverPopup, Host.Current.Screen.Area);
            (isOverPopup ? overPopup : Spots.News).Place((Element)Node);
        }
    }

    sealed class LevelBadge : Element
    {
        readonly SeasonLook look;

        /// <summary>
        /// The label is made and changed by the counter; the badge gives it a place and paints the
        /// box behind it.
        /// </summary>
        public LevelBadge(SeasonLook look, UiLabel level)
        {
            this.look = look;
            SizeDelta = new(120);
            this.Put(level.Sized(96, 96));
        }

        protected override float Bleed => 30;

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            Shades.Chip(canvas, box, 40);
            canvas.FillBox(box, 40, Color.White);
            canvas.FillBox(box.Inset(9), 32, look.Top, look.Face);
        }
    }
}
