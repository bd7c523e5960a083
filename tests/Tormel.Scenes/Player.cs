using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Engine.Interface.Texts;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Texts;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.Tutorials.Overlays;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;

namespace Tormel.Scenes;

/// <summary>Plays as a person does: looks at the screen, taps, drags and waits.</summary>
public sealed partial class Player(TormelGame game)
{
    readonly List<GameEntity> blocks = [];
    readonly List<Label> labels = [];
    readonly List<UiButtonBase> buttons = [];
    TextTable? english;

    Host Host => game.Host;

    /// <summary>How often the pile had to be turned to find a block that can leave.</summary>
    public int Turns { get; private set; }

    /// <summary>Steps since the game began.</summary>
    public long Frame => Host.Clock.Frame;

    static bool IsCleared => World.isLevelCompleteRequested || World.isLevelComplete;

    static GameContext World => Contexts.sharedInstance.game;

    /// <summary>Steps until something holds; false when it doesn't within the time.</summary>
    /// <exception cref="InvalidOperationException">The game can't start, and says why.</exception>
    public bool WaitFor(Func<bool> condition, double seconds = 10)
    {
        for (var left = seconds; left > 0; left -= Host.StepSeconds)
        {
            if (condition())
                return true;
            if (game is { IsReady: false, Failure: { } failure })
                throw new InvalidOperationException(failure.Message);
            game.Step();
        }
        return condition();
    }

    public void Wait(double seconds) => WaitFor(static () => false, seconds);

    public void Step(int steps)
    {
        for (var i = 0; i < steps; i++)
            game.Step();
    }

    public void Tap(Vector2 point)
    {
        Host.Pointer.Press(point);
        game.Step();
        Host.Pointer.Release(point);
        game.Step();
        game.Step();
    }

    public void Drag(Vector2 from, Vector2 way, double seconds = 0.3)
    {
        var steps = (int)(seconds / Host.StepSeconds);
        Host.Pointer.Press(from);
        game.Step();
        for (var i = 1; i <= steps; i++)
        {
            Host.Pointer.Move(from + way * i / steps);
            game.Step();
        }
        Host.Pointer.Release(from + way);
        game.Step();
        game.Step();
    }

    /// <summary>All blocks of the level have appeared and take taps. Explanations are read and closed.</summary>
    public bool WaitForLevel() =>
        WaitFor(
            () =>
                game.IsReady
                && !CloseNote()
                && World is { isAllFadeInComplete: true, isLevelComplete: false }
                && !World.isOverlayTutorialActive
                // Its button may come a moment after the popup.
                && !ModalService.Instance.HasAnyModalUi,
            30
        );

    /// <summary>The same, with nothing left to be explained: some levels do it a moment after the blocks have come.</summary>
    public void WaitForQuietLevel()
    {
        WaitForLevel();
        Wait(2);
        WaitForLevel();
        Wait(1);
    }

    /// <summary>The blocks of the level are about to appear.</summary>
    public bool WaitForBlocks() => WaitFor(() => game.IsReady && BlocksInPlay().Count > 0, 30);

    /// <summary>Taps free blocks, turning the pile to find them, until none is left.</summary>
    public bool ClearLevel()
    {
        for (var inVain = 0; inVain < 40; )
        {
            if (TapAllInSight() || TapGift())
                inVain = 0;
            if (IsCleared)
                return true;
            inVain++;
            if (World.isOverlayTutorialActive)
                WaitForLevel();
            else if (!ModalService.Instance.HasAnyModalUi)
                TurnPile(inVain);
            else if (!CloseNote())
                Wait(0.2);
        }
        return false;
    }

    /// <summary>A gift box stands in the way of blocks until it is opened.</summary>
    bool TapGift()
    {
        foreach (var box in World.GetGroup(GameMatcher.GiftBox).GetEntities())
        foreach (var side in BlockService.Directions)
            if (
                box is { hasView: true, isDestroyed: false }
                && BlockSight.PointAt(box.view.Value.Node, (Vector3)side * 0.48f) is { } point
            )
            {
                Tap(point);
                return true;
            }
        return false;
    }

    /// <summary>Taps all that can leave and be seen without turning the pile; false when there is nothing.</summary>
    public bool TapAllInSight()
    {
        var found = false;
        while (!IsCleared && TapFreeBlock())
            found = true;
        return found;
    }

    /// <summary>Taps a block that can leave, if one can be seen.</summary>
    public bool TapFreeBlock() => TapFreeBlock(static _ => true);

    /// <summary>Taps such a block that can leave, if one can be seen.</summary>
    public bool TapFreeBlock(Predicate<GameEntity> isWanted)
    {
        foreach (var block in BlocksInPlay())
        {
            if (
                !isWanted(block)
                || !BlockService.IsWorthATap(block)
                || BlockSight.PointOn(block) is not { } point
            )
                continue;
            Tap(point);
            return block.isMovedOut || block.hasMove || !BlockService.CanLeave(block);
        }
        return false;
    }

    /// <summary>Taps a block that another one holds back, if one can be seen.</summary>
    /// <param name="room">Cells that it can go at least until it meets the other.</param>
    public bool TapHeldBlock(int room = 0)
    {
        foreach (var block in BlocksInPlay())
        {
            var direction = BlockService.GetWorldMoveDirection(block);
            var steps = BlockService.GetMaximumMoveDistance(block, direction);
            if (steps < room || steps >= BlockService.MoveOutThreshold)
                continue;
            if (BlockSight.PointOn(block) is not { } point)
                continue;
            Tap(point);
            return true;
        }
        return false;
    }

    /// <summary>
    /// Gives whatever has opened in a level its plain answer: explanations, offers, what a day or a rank brings. What ends
    /// the level stays.
    /// </summary>
    public bool CloseNote() =>
        World is { isLevelComplete: false, isLevelFailed: false } && (GoOn() || FollowLesson());

    /// <summary>Presses what a lesson over the game lights up.</summary>
    bool FollowLesson()
    {
        if (
            !World.isOverlayTutorialActive
            || FindBiggestButton(static button => button is TargetSpot) is not { } spot
        )
            return false;
        Tap(spot);
        return true;
    }

    /// <summary>Presses what a player presses who only wants to go on; false while there is nothing to press.</summary>
    public bool GoOn()
    {
        if (!ModalService.Instance.HasAnyModalUi || !AutoClosePopups.Step())
            return false;
        game.Step();
        game.Step();
        return true;
    }

    /// <summary>Presses the button that reads so, once it takes presses.</summary>
    public bool Press(string text, double seconds = 5)
    {
        Vector2? place = null;
        if (!WaitFor(() => (place = FindButton(text)) != null, seconds))
            return false;
        Tap(place!.Value);
        return true;
    }

    /// <summary>Presses the field that is open and writes into it, in place of what stands there.</summary>
    public bool Write(string text)
    {
        var fields = new List<TextField>();
        foreach (var root in Host.Interface.Roots)
            root.CollectInChildren(fields);
        var field = fields.Find(field => field.Holds(Host.Interface.Find(field.ScreenRect.Center)));
        if (field == null)
            return false;
        Tap(field.ScreenRect.Center);
        while (field.Text.Length > 0)
            Strike(Key.End, Key.Backspace);
        Host.Keyboard.Type(text);
        game.Step();
        return true;
    }

    /// <summary>Presses keys one after the other.</summary>
    public void Strike(params ReadOnlySpan<Key> keys)
    {
        foreach (var key in keys)
        {
            Host.Keyboard.Press(key);
            game.Step();
            Host.Keyboard.Release(key);
            game.Step();
        }
    }

    /// <summary>What an English text is called in the language that is on the screen; nothing if that is English.</summary>
    string[] InTheirLanguage(string text)
    {
        if (LocalizationService.Instance.Language == LanguageUtil.English)
            return [];
        english ??= new(TextAssets.Load(TextAssets.Base)!);
        return
        [
            .. english
                .Keys.Where(key => english[key] == text)
                .Select(static key => Localization.Current[key]),
        ];
    }

    /// <summary>A short break is counted down over everything else.</summary>
    public bool IsInBreak => Host.Interface.Roots.Any(static root => root.Name == "break");

    /// <summary>The button is paid for with a short break.</summary>
    public static bool OffersBreak(UiButtonBase button)
    {
        var icons = new List<UiIcon>();
        button.CollectInChildren(icons);
        return icons.Exists(static icon => icon.Sprite == "video");
    }

    /// <summary>A part of a turn, so that after some of them every side was seen.</summary>
    public void TurnPile(int turn)
    {
        Turns++;
        var middle = new Vector2(Screen.ColumnWidth / 2, 130 + Screen.ColumnHeight / 2);
        var beside = middle with { X = -200 };
        Drag(beside, turn % 4 == 3 ? new(0, 350) : new(450, 0));
        Wait(0.2);
    }
}
