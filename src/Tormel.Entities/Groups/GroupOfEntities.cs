using System.Collections;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>
/// The entities that match, in the order in which they came in. A loop over it may change everything: it meets those
/// that were in the group when it began and still are when their turn comes.
/// </summary>
public sealed class Group<TEntity> : Group, IReadOnlyCollection<TEntity>
    where TEntity : Entity
{
    public Matcher<TEntity> Matcher { get; }

    internal Group(Matcher<TEntity> matcher, ComponentColumn[] columns)
        : base(matcher, columns) => Matcher = matcher;

    private protected override Entity[] NewArray(int length) => new TEntity[length];

    public bool Contains(TEntity entity) => base.Contains(entity);

    /// <summary>Its only entity, or null when it is empty.</summary>
    public TEntity? GetSingleEntity()
    {
        if (Count == 0)
            return null;
        if (Count > 1)
            throw new EntityException(
                $"Cannot get the single entity of {this}: it holds {Count}!",
                "Something gave a unique component to a second entity."
            );
        return CloseHoles() ? (TEntity)Members[0]! : this.First();
    }

    public TEntity[] GetEntities() =>
        CloseHoles() ? ((TEntity[])Members).AsSpan(0, Count).ToArray() : [.. this.AsEnumerable()];

    /// <summary>Fills the list with the members of this moment, and returns it.</summary>
    public List<TEntity> GetEntities(List<TEntity> buffer)
    {
        if (!CloseHoles())
        {
            buffer.Clear();
            foreach (var entity in this)
                buffer.Add(entity);
            return buffer;
        }
        CollectionsMarshal.SetCount(buffer, Count);
        ((TEntity[])Members).AsSpan(0, Count).CopyTo(CollectionsMarshal.AsSpan(buffer));
        return buffer;
    }

    public Enumerator GetEnumerator() => new(this);

    IEnumerator<TEntity> IEnumerable<TEntity>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator : IEnumerator<TEntity>
    {
        readonly Group<TEntity> group;
        readonly int length;
        int place = -1;
        bool ended;

        internal Enumerator(Group<TEntity> group)
        {
            this.group = group;
            length = group.BeginWalk();
        }

        public TEntity Current { get; private set; } = null!;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (++place < length)
                if (group.StandsAt(group.Members[place], place))
                {
                    Current = (TEntity)group.Members[place];
                    return true;
                }
            return false;
        }

        public void Reset() => place = -1;

        public void Dispose()
        {
            if (!ended)
                group.EndWalk();
            ended = true;
        }
    }
}
