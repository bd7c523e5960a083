using System.Collections;
using Tormel.Engine;
using Tormel.Engine.Scene;
using Tormel.Entities;
using Tormel.Game.Blocks.Looks;

namespace Tormel.Scenes;

/// <summary>
/// How much of everything there is in a running game, to see what piles up. Left out is what there is more of as a player
/// gets on: the blocks of the level and the records of earlier ones.
/// </summary>
public readonly record struct Census(
    int Entities,
    int Nodes,
    int Behaviours,
    int Timelines,
    int DelayedCalls,
    int Listeners
)
{
    /// <summary>A popup that was opened once may keep a few things ready for the next time.</summary>
    const int Slack = 60;

    public static Census Take(Host host)
    {
        var (nodes, behaviours) = (0, 0);
        foreach (var root in host.Scene.Roots)
            Count(root, ref nodes, ref behaviours);
        var (entities, listeners) = (0, 0);
        foreach (dynamic context in Contexts.sharedInstance.allContexts)
            Count(context, context.GetEntities(), ref entities, ref listeners);
        // For each block one more entity waits for a new skin.
        var blocks = Contexts.sharedInstance.game.GetGroup(GameMatcher.BlockType).Count;
        return new(
            entities - blocks,
            nodes,
            behaviours,
            host.Animator.Count,
            host.Scheduler.Count,
            listeners - blocks
        );
    }

    /// <summary>Names what there is clearly more of than before; empty when there is nothing.</summary>
    public string GrowthSince(Census before)
    {
        var grown = new List<string>();
        foreach (var part in typeof(Census).GetProperties())
        {
            var (then, now) = ((int)part.GetValue(before)!, (int)part.GetValue(this)!);
            if (now > then + Slack)
                grown.Add($"{part.Name} from {then} to {now}");
        }
        return string.Join(", ", grown);
    }

    /// <summary>The least of everything.</summary>
    public static Census Least(IEnumerable<Census> all) =>
        all.Aggregate(
            static (a, b) =>
                new(
                    Math.Min(a.Entities, b.Entities),
                    Math.Min(a.Nodes, b.Nodes),
                    Math.Min(a.Behaviours, b.Behaviours),
                    Math.Min(a.Timelines, b.Timelines),
                    Math.Min(a.DelayedCalls, b.DelayedCalls),
                    Math.Min(a.Listeners, b.Listeners)
                )
        );

    static void Count(Node node, ref int nodes, ref int behaviours)
    {
        // Small things in the air are kept for the next time, up to a fixed number; a race stays for its day.
        if (node.Get<BlockView>() != null || node.Name is "Bits" or "tap" or "race card")
            return;
        nodes++;
        behaviours += node.Behaviours.Count;
        foreach (var child in node.Children)
            Count(child, ref nodes, ref behaviours);
    }

    static void Count(Context context, Entity[] all, ref int entities, ref int listeners)
    {
        var kinds = context
            .ComponentTypes.Index()
            .Where(static type => type.Item.BaseType is { IsGenericType: true })
            .Select(static type => type.Index)
            .ToArray();
        foreach (var entity in all)
        {
            if (
                entity
                is GameEntity { hasBlockType: true }
                    or GameStateEntity { hasLevelMetadata: true }
            )
                continue;
            entities++;
            foreach (var kind in kinds)
                if (entity.HasComponent(kind))
                    listeners += ((ICollection)((dynamic)entity.GetComponent(kind)).value).Count;
        }
    }
}
