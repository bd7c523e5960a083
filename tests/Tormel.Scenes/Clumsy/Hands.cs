using System.Numerics;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using Tormel.Game.Features.Tutorials.Overlays;
using Tormel.Game.Main;

namespace Tormel.Scenes.Clumsy;

/// <summary>Somebody who knows the rules and plays level after level, but whose hands aren't good at it.</summary>
public abstract class Hands(TormelGame game)
{
    /// <summary>Seconds of play without a block that leaves.</summary>
    const double Patience = 90;

    protected TormelGame Game { get; } = game;
    protected Player Player { get; } = new(game);
    protected Random Random { get; } = new(7);

    protected static GameContext World => Contexts.sharedInstance.game;

    /// <summary>Lets a block go, or tries to.</summary>
    protected abstract void Play();

    /// <summary>Goes on where something is open that asks.</summary>
    protected abstract void Answer();

    /// <summary>Plays until so many levels are won; says what went wrong, or nothing.</summary>
    public string? Win(int levels)
    {
        var (left, since) = (-1, 0.0);
        while (!World.hasCompletedLevels || LevelService.CompletedLevels < levels)
        {
            var now = Game.Host.Clock.UnscaledTime;
            if (World.isHideGameUi)
                return "The interface has gone. " + Situation.Describe(Game.Host);
            var blocks = BlockService.BlockGroup.Count;
            if (blocks != left)
                (left, since) = (blocks, now);
            else if (now - since > Patience)
                return $"Stuck with {left} blocks. " + Situation.Describe(Game.Host);
            if (
                Game.IsReady
                && (
                    ModalService.Instance.HasAnyModalUi
                    || OverlayTutorialService.HasActiveOverlayTutorial
                )
            )
                Answer();
            else if (World.isAllFadeInComplete && !World.isLevelComplete)
                Play();
            else
                Player.Wait(0.1);
        }
        return null;
    }

    /// <summary>Where a block is in sight that can leave.</summary>
    protected Vector2? FreeBlock()
    {
        foreach (var block in BlockService.BlockGroup)
            if (
                block is { hasView: true, hasMove: false }
                && BlockService.IsWorthATap(block)
                && BlockSight.PointOn(block) is { } place
            )
                return place;
        return null;
    }
}
