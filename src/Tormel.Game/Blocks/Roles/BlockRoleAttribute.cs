namespace Tormel.Game.Blocks.Roles;

/// <summary>
/// Marks a component that makes its block more than a plain one. That is all a new kind of block needs so that nobody
/// turns it into something else: every search for an ordinary block asks <see cref="BlockRoles"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class BlockRoleAttribute : Attribute
{
    /// <summary>Explosions leave the block alone, and turning blocks don't point at it.</summary>
    public bool IsInvulnerable { get; init; }

    /// <summary>A click does something to the block even if it can't leave: the level isn't stuck with it.</summary>
    public bool AnswersClick { get; init; }
}
