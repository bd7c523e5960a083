/*
 * Plays at random for some minutes of game time and checks that no error is reported and that the
 * level can still be won. Each round does one random thing through DoSomething, lets a random
 * number of steps pass and looks at the errors. ComeToRest brings the game to a known state before
 * the first round and after the last, so that leftovers such as a held block or an unfinished move
 * can be told from play in progress.
 */
using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Engine.Storage;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Features.Skins.Collection;
using Tormel.Game.Main;
using Tormel.Scenes;
using Tormel.Scenes.Clumsy;
using Xunit;

namespace Tormel.Tests.Blocks;

/// <summary>A child with a mouse: whatever it does, nothing breaks and the level can still be won.</summary>
public sealed class RandomPlayTests
{
    /// <summary>
    /// Measured on the game's clock, which moves with its steps, so the real duration depends on
    /// the machine.
    /// </summary>
    const double Minutes = 4;

    /// <summary>
    /// The fixed seed makes a failure repeatable. Any added, removed or reordered draw changes
    /// everything that comes after it.
    /// </summary>
    readonly Random random = new(7);
    readonly List<Exception> errors = [];

    /// <summary>
    /// Reaches to both sides of the pile, and into negative x, so that buttons and empty places are
    /// hit as well.
    /// </summary>
    Vector2 Anywhere => new(random.Next(-800, 1900), random.Next(0, 1920));

    /// <summary>Mostly on the pile.</summary>
    Vector2 Aimed => new(random.Next(200, 880), random.Next(600, 1500));

    [Fact]
    [Trait("Category", "Slow")]
    public void Wild_clicks_drags_popups_and_resizing_break_nothing()
    {
        var store = new MemoryStore();
        // Starts the game with 13 levels behind it instead of at the very first one.
        store.SetInt("Tormel.CompletedLevels", 13);
        store.SetInt("Tormel.HighestLevel", 13);
        using var game = TormelGame.Start(
            new()
            {
                Store = store,
                ContentFolder = GameHost.Content,
                OnError = errors.Add,
            }
        );
        var player = new Player(game);
        ComeToRest(game, player);
        while (game.Host.Clock.Time < Minutes * 60)
        {
            DoSomething(game);
            for (var steps = random.Next(1, 30); steps > 0; steps--)
                game.Step();
            // Checked after each action, so that a failure stops close to what caused it.
            Assert.Empty(errors);
        }
        ComeToRest(game, player);
        var world = Contexts.sharedInstance.game;
        // With the pointer released and time to settle, no block may still be held, moving or
        // bumping.
        Assert.Null(world.touchedBlockEntity);
        Assert.Equal(0, world.GetGroup(GameMatcher.Move).Count);
        Assert.Equal(0, world.GetGroup(GameMatcher.Bump).Count);
        Assert.True(player.ClearLevel(), "Can't be won: " + Situation.Describe(game.Host));
        Assert.Empty(errors);
    }

    void DoSomething(TormelGame game)
    {
        // Two times in three the place is on the pile. It is drawn even when the action has no use
        // for it.
        var (pointer, place) = (game.Host.Pointer, random.Next(3) > 0 ? Aimed : Anywhere);
        // Out of 32 draws, 0 to 19 are plain clicks. The cases are tried from the top, so "<= 22"
        // means only 21 and 22, since the lower numbers are taken already.
        switch (random.Next(32))
        {
            case < 20:
                // Both come without a step between them, so the game has to notice a click that
                // begins and ends within one step.
                pointer.Press(place);
                pointer.Release(place);
                break;
            case 20:
                pointer.Press(place);
                pointer.Release(place);
                pointer.Press(place);
                pointer.Release(place);
                break;
            case <= 22:
                // Nothing lets go here. The button may stay down through later actions, until one
                // of them releases it.
                pointer.Press(place);
                break;
            case <= 24:
                pointer.Release(place);
                break;
            case 25:
                pointer.Move(place);
                break;
            case 26:
                pointer.Turn(random.Next(-3, 4));
                pointer.PanBy(new(random.Next(-200, 200), random.Next(-200, 200)));
                break;
            case <= 28:
                game.Host.Screen.Resize(random.Next(300, 2600), random.Next(300, 1400));
                break;
            case 29:
                ChangeSkin();
                break;
            case 30:
                // Opened only when no other popup is there, so that these don't pile up.
                if (!ModalService.Instance.HasAnyModalUi)
                    Contexts.sharedInstance.game.CreateGamePopup(
                        "GameMechanicsTutorialLinkedBlocks"
                    );
                break;
            default:
                // The button of most popups.
                pointer.Press(new(540, 800));
                pointer.Release(new(540, 800));
                break;
        }
    }

    void ChangeSkin()
    {
        var game = Contexts.sharedInstance.game;
        var skins = game.GetGroup(GameMatcher.SkinId).GetEntities();
        var skin = skins[random.Next(skins.Length)].skinData.Value;
        // The new skin replaces the chosen one of its own type, so the type is taken from the skin
        // that was drawn.
        game.GetEntityWithSkinSelected(skin.Type)!
            .ReplaceSkinSelected(skin.Type, skin.Id, SkinSelectionMethod.Manual);
    }

    static void ComeToRest(TormelGame game, Player player)
    {
        // The random play may have left the button down or the window in an odd shape; both are
        // put right before anything is pressed.
        game.Host.Pointer.Release(default);
        game.Host.Screen.Resize(1280, 800);
        player.Wait(4);
        // Popups can follow one another, so closing goes on until none is left. Escape is for
        // those with neither button, and after 30 tries the test fails with a description of the
        // screen.
        for (var tries = 0; ModalService.Instance.HasAnyModalUi; tries++)
        {
            Assert.True(tries < 30, "Can't be closed: " + Situation.Describe(game.Host));
            if (!player.Press("Got it", 1) && !player.Press("Continue", 1))
                game.Host.Keyboard.Press(Key.Escape);
            player.Wait(1);
        }
        Assert.True(player.WaitForLevel());
        player.Wait(3);
    }
}
