using System.Diagnostics.CodeAnalysis;

namespace Tormel.Entities;

public static class EcsGroupExtensions
{
    /// <summary>The only entity of a group; false when there are none or several.</summary>
    public static bool TryGetSingleEntity<TEntity>(
        this Group<TEntity> group,
        [NotNullWhen(true)] out TEntity? entity
    )
        where TEntity : Entity
    {
        entity = group.Count == 1 ? group.GetSingleEntity() : null;
        return entity != null;
    }
}
