/*
 * Makes screens and popups throw at a chosen moment and checks that the game and its other popups
 * go on. A test sets the static field broken, opens a view and steps the game; the view's
 * overrides pass their own Moment to Try, which throws only if it is the broken one. Such errors
 * are collected in game.Errors, so the tests look there and at the modal service, the blockers and
 * the go-back actions for anything left behind. The test runner creates the class anew for each
 * test, which gives each a fresh game.
 */
using System.Reflection;
using SkiaSharp;
using Tormel.Engine.Interface;
using Tormel.Game.Base.Scopes;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Popups;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Base.Wallet;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Game.Features.Progression.MysteryBox;
using Tormel.Game.Main.Developer;
using Xunit;

namespace Tormel.Tests.Ui;

/// <summary>A mistake in a screen or popup costs that one alone.</summary>
public sealed class BrokenViewTests : IDisposable
{
    /// <summary>
    /// Static because views are opened by type and can't be handed a value. It outlives a test, so
    /// a test that opens a broken view must set it first.
    /// </summary>
    static Moment broken;

    readonly PlayedGame game = new(PlayedGame.At(5));

    static GameContext World => PlayedGame.World;

    public BrokenViewTests() => game.Player.WaitForLevel();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Both BrokenPopup and BrokenScreen must call Try for each of these, as Moments makes rows
    /// from all values and The_game_goes_on expects the matching error.
    /// </summary>
    public enum Moment
    {
        Build,
        Show,
        AddListeners,
        Call,
        Click,
        RemoveListeners,
        Hide,
        Unlink,
    }

    public static TheoryData<Moment, bool> Moments()
    {
        // Each moment comes once for the popup and once for the screen: 8 moments make 16 rows.
        var all = new TheoryData<Moment, bool>();
        foreach (var moment in Enum.GetValues<Moment>())
        {
            all.Add(moment, false);
            all.Add(moment, true);
        }
        return all;
    }

    [Theory]
    [MemberData(nameof(Moments))]
    public void The_game_goes_on(Moment moment, bool isScreen)
    {
        broken = moment;
        if (isScreen)
            World.Open<BrokenScreen>();
        else
            World.Open<BrokenPopup>();
        game.Step(60);
        // Opened while the broken view may still be there, to show that a sound popup gets its
        // view all the same.
        var other = World.Open<RestartPopup>();
        game.Step(60);
        Assert.True(other.hasView);
        other.isDestroyed = true;
        game.Step(60);
        // A view that failed early can be gone by now. If one is left, its button must still work,
        // and for Click this press is what sets off the error.
        if (ModalService.Instance.HasAnyModalUi)
            Assert.True(game.Player.Press("Go on"));
        game.Step(60);

        // The text must match the one Try throws. Without this check a moment that is never
        // reached would pass unnoticed.
        Assert.Contains(game.Errors, error => error.Message == $"{moment} fails.");
        Assert.False(ModalService.Instance.HasAnyModalUi);
        Assert.Empty(World.gameUiBlockers.Value);
        Assert.Empty(Contexts.sharedInstance.app.goBackActions.Value);
        Assert.True(game.Player.TapFreeBlock());
    }

    /// <summary>What the whole game has, each with a part that fails when it is drawn, shown and pressed.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_screen_and_popup_of_the_game_may_fail(bool whileItComes)
    {
        // Here Build is only the switch that makes all calls of Try(Moment.Build) below throw,
        // also those for drawing, clicks and animations.
        broken = Moment.Build;
        // Only the assembly of ModalStageView is searched, so the broken views of this class,
        // which live in the test assembly, aren't among the names.
        var names = typeof(ModalStageView)
            .Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(ModalStageView)))
            .SelectMany(static type => type.GetCustomAttributes<ViewAssetAttribute>())
            .Select(static asset => asset.Name);
        using var picture = new SKBitmap(640, 400);
        using var canvas = new SKCanvas(picture);
        var shown = 0;
        foreach (var name in names)
        {
            var popup = World.CreateGamePopup(name);
            game.Step();
            // Some need more than there is here: those have failed to be built already.
            if (popup is { hasView: true, view.Value: ModalStageView view })
            {
                shown++;
                view.Root.Put(new Unpaintable());
                view.PlainAnswer?.AddClickListener(static _ => Try(Moment.Build));
                if (whileItComes)
                    view.ShowAnimEnd += static () => Try(Moment.Build);
                game.Step(60);
                // Drawing by hand makes sure that Unpaintable.Draw is reached; the picture itself
                // isn't looked at.
                game.Game.Host.Interface.Draw(canvas, null);
                view.HideAnimStart += static () => Try(Moment.Build);
            }
            // Closing one may bring up another, so this repeats until none is left. After 20
            // rounds it gives up, and the assertion below names the view that stays.
            for (var i = 0; i < 20 && ModalService.Instance.HasAnyModalUi; i++)
            {
                if (AutoClosePopups.Top?.PlainAnswer is { } answer)
                    game.Player.Tap(answer.ScreenRect.Center);
                ModalService.Instance.CloseAllPopups();
                ModalService.Instance.CloseAllScreens();
                game.Step(30);
            }
            Assert.True(!ModalService.Instance.HasAnyModalUi, $"{name} stays");
            Contexts.sharedInstance.gameState.isPause = false;
            Assert.True(game.Player.WaitForLevel(), $"no level goes on after {name}");
        }
        // Views that can't be built skip the checks inside the if, so without this bound the test
        // could pass with hardly any view tried. 21 is the least that will do.
        Assert.True(shown > 20, $"only {shown} could be opened");
        Assert.True(game.Player.TapFreeBlock());
    }

    [Fact]
    public void A_popup_that_cant_be_built_doesnt_keep_others_away_and_pays_what_it_holds()
    {
        broken = Moment.Build;
        // The counter is static and would otherwise keep what an earlier run has paid.
        BrokenReward.Paid = 0;
        World.Open<BrokenReward>();
        var other = World.Open<RestartPopup>();
        game.Step(60);
        // Pay adds its times, so exactly 1 rules out a lost reward as well as one paid twice or
        // doubled.
        Assert.Equal(1, BrokenReward.Paid);
        Assert.True(other is { hasView: true, isTopModal: true });
    }

    [Fact]
    public void Lives_in_a_box_are_shown()
    {
        MysteryBoxService.OpenMysteryBox(LevelUpRewardType.Life, "x", new(540, 960), true, 0);
        game.Step(120);
        Assert.Empty(game.Errors);
        Assert.True(game.Player.Press("Lovely!"));
    }

    [Fact]
    public void Closing_twice_ends_nobody_else()
    {
        var view = (RestartPopup)Opened(World.Open<RestartPopup>());
        view.Close();
        game.Step(2);
        // If the context hands out the closed popup's entity again, one of these twenty gets it. A
        // later Close on the old view must then not destroy it.
        var others = Enumerable.Range(0, 20).Select(static _ => World.CreateEntity()).ToArray();
        view.Close();
        game.Step(60);
        view.Close();
        game.Step(2);
        Assert.All(others, static other => Assert.True(other.isEnabled));
    }

    /// <summary>
    /// Score 1 is set before the view exists and must not be reported: Heard stays 0. Score 2 comes
    /// while it listens and raises Heard to 1 after one step.
    /// </summary>
    [Fact]
    public void A_view_that_listens_later_hears_only_of_what_changes_later()
    {
        var rounds = Contexts.sharedInstance.gameState;
        rounds.ReplaceScore(1);
        var view = (Listening)Opened(World.Open<Listening>());
        Assert.Equal(0, view.Heard);
        rounds.ReplaceScore(2);
        game.Step();
        Assert.Equal(1, view.Heard);
    }

    /// <summary>
    /// The view is attached only while the game steps, so it can't be read right after Open.
    /// </summary>
    IView Opened(GameEntity modal)
    {
        game.Step(60);
        return modal.view.Value;
    }

    /// <summary>
    /// Static, so that static lambdas and the nested views can call it.
    /// </summary>
    static void Try(Moment moment)
    {
        if (moment == broken)
            throw new InvalidDataException($"{moment} fails.");
    }

    sealed class Unpaintable : Element
    {
        public Unpaintable() => SizeDelta = new(50);

        protected override void Draw(SKCanvas canvas) => Try(Moment.Build);
    }

    sealed class Listening : ModalStageView, IAnyScoreListener
    {
        public int Heard { get; private set; }

        /// <summary>
        /// Registers through ListenLater, once the base class has linked the view; this is the path
        /// whose silence about the present score is tested.
        /// </summary>
        public override void Link(Contexts contexts, GameEntity entity)
        {
            base.Link(contexts, entity);
            ListenLater(() => Scope.Listen<IAnyScoreListener>(this));
        }

        public void OnAnyScore(GameStateEntity entity, int value) => Heard++;
    }

    sealed class BrokenPopup : SimplePopup
    {
        /// <summary>
        /// Try comes last, so a Build that fails leaves a button and a running timer behind, which
        /// the game has to clear away.
        /// </summary>
        protected override void Build()
        {
            Add(MainAnswer("Go on", static () => Try(Moment.Click)));
            Scope.After(0.1, static () => Try(Moment.Call));
            Try(Moment.Build);
        }

        /// <summary>
        /// Fails after the base call, when showing has already begun.
        /// </summary>
        public override void Show(Action<ModalStageView>? onComplete = null)
        {
            base.Show(onComplete);
            Try(Moment.Show);
        }

        protected override void AddListeners()
        {
            base.AddListeners();
            Try(Moment.AddListeners);
        }

        protected override void RemoveListeners()
        {
            base.RemoveListeners();
            Try(Moment.RemoveListeners);
        }

        /// <summary>
        /// Fails before the base call, so base.Hide never runs and can't call onComplete; the popup
        /// has to disappear without it.
        /// </summary>
        public override void Hide(Action<ModalStageView>? onComplete = null)
        {
            Try(Moment.Hide);
            base.Hide(onComplete);
        }

        /// <summary>
        /// Throws only for a linked view, so a call on one that isn't linked goes straight to the
        /// base class.
        /// </summary>
        public override void Unlink()
        {
            if (IsLinked)
                Try(Moment.Unlink);
            base.Unlink();
        }
    }

    sealed class BrokenScreen : FullScreen
    {
        protected override string Title => "Broken";

        protected override void Build()
        {
            Add(Kit.MainButton("Go on", Leave));
            Scope.After(0.1, static () => Try(Moment.Call));
            Try(Moment.Build);
        }

        /// <summary>
        /// Close must come before Try: if the click threw first, the screen would stay open and the
        /// check for remaining modals would fail.
        /// </summary>
        void Leave()
        {
            Close();
            Try(Moment.Click);
        }

        public override void Show(Action<ModalStageView>? onComplete = null)
        {
            base.Show(onComplete);
            Try(Moment.Show);
        }

        protected override void AddListeners() => Try(Moment.AddListeners);

        protected override void RemoveListeners() => Try(Moment.RemoveListeners);

        public override void Hide(Action<ModalStageView>? onComplete = null)
        {
            Try(Moment.Hide);
            base.Hide(onComplete);
        }

        public override void Unlink()
        {
            if (IsLinked)
                Try(Moment.Unlink);
            base.Unlink();
        }
    }

    sealed class BrokenReward : RewardPopup
    {
        public static int Paid { get; set; }

        /// <summary>
        /// The reward is already on the popup when Build throws, which is the case where it must be
        /// paid without a press.
        /// </summary>
        protected override void Build()
        {
            Add(Collect());
            Try(Moment.Build);
        }

        protected override void Pay(int times) => Paid += times;
    }
}
