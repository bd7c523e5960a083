using System.Reflection;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Roles;

/// <summary>What a block is at the moment, besides a block.</summary>
public static class BlockRoles
{
    static readonly int[] all = ComponentsWith(static _ => true);
    static readonly int[] invulnerable = ComponentsWith(static role => role.IsInvulnerable);
    static readonly int[] answering = ComponentsWith(static role => role.AnswersClick);

    /// <summary>
    /// An ordinary block of one cell that flies off when it is free: it has no role, and nothing holds it. Only such a block
    /// may be given a role, be frozen or locked, or become the place of a tool.
    /// </summary>
    public static bool IsPlain(GameEntity block) =>
        block
            is {
                isEnabled: true,
                isDestroyed: false,
                isMovedOut: false,
                isMovingBlocked: false,
                hasBlockType: true,
                blockType.Value: BlockType.Fwd1X1
            }
        && !HasRole(block);

    public static bool HasRole(GameEntity block) => HasAny(block, all);

    public static bool IsInvulnerable(GameEntity block) => HasAny(block, invulnerable);

    public static bool AnswersClick(GameEntity block) => HasAny(block, answering);

    static bool HasAny(GameEntity block, int[] components)
    {
        foreach (var component in components)
            if (block.HasComponent(component))
                return true;
        return false;
    }

    static int[] ComponentsWith(Func<BlockRoleAttribute, bool> isMeant)
    {
        var types = GameComponentsLookup.componentTypes;
        return
        [
            .. Enumerable
                .Range(0, types.Length)
                .Where(index =>
                    types[index].GetCustomAttribute<BlockRoleAttribute>() is { } role
                    && isMeant(role)
                ),
        ];
    }
}
