using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Tormel.Entities;

/// <summary>
/// The entities that match, in the order in which they came in. Who leaves makes a hole, and the holes are closed
/// when somebody next looks.
/// </summary>
public abstract partial class Group
{
    readonly Matcher matcher;
    readonly ComponentColumn[] columns;

    /// <summary>
    /// By entity place where it stands among the members. Who isn't in the group has a number below 0: how many of the
    /// components that the group asks for it lacks, or always -1 in a group that asks for more than carrying.
    /// </summary>
    int[] places = [];

    /// <summary>What an entity without components has there.</summary>
    readonly int nothing;

    /// <summary>Counting what an entity lacks is enough to know whether it belongs here.</summary>
    readonly bool counts;

    int length;
    int holes;
    int walks;

    private protected Entity[] Members;

    /// <summary>How many entities are in it.</summary>
    public int Count => length - holes;

    internal bool IsSingle => matcher.IsSingle;

    private protected Group(Matcher matcher, ComponentColumn[] columns)
    {
        this.matcher = matcher;
        this.columns = columns;
        counts = matcher.IsCountable;
        nothing = counts ? -matcher.Components.Count() : -1;
        Members = NewArray(4);
    }

    private protected abstract Entity[] NewArray(int length);

    internal void Enter(Entity entity)
    {
        var members = Members;
        var end = length;
        if (end == members.Length)
        {
            members = MakeRoom();
            end = length;
        }
        length = end + 1;
        PlaceOf(entity) = end;
        // Only entities of its context come here, so the array's type needs no check. And whoever left from here last
        // often comes back first: writing a reference costs more than comparing it.
        ref var member = ref Unsafe.Add(ref MemoryMarshal.GetArrayDataReference(members), end);
        if (member != entity)
            member = entity;
    }

    /// <summary>An entity was there before the group.</summary>
    internal void Begin(Entity entity)
    {
        if (matcher.Matches(entity))
            Enter(entity);
        else if (nothing < -1)
            PlaceOf(entity) = -matcher.Components.Count(component =>
                !entity.HasComponent(component)
            );
    }

    /// <summary>Its reference stays behind, but <see cref="places"/> doesn't point to it any more.</summary>
    internal void Leave(Entity entity)
    {
        places[entity.Place] = -1;
        if (++holes == length && walks == 0)
            length = holes = 0;
    }

    bool IsIn(Entity entity)
    {
        var all = places;
        return (uint)entity.Place < (uint)all.Length && all[entity.Place] >= 0;
    }

    ref int PlaceOf(Entity entity)
    {
        var place = entity.Place;
        var all = places;
        if ((uint)place >= (uint)all.Length)
            all = MakePlacesFor(place);
        return ref all[place];
    }

    /// <summary>Whether the one who stands there is still in the group.</summary>
    private protected bool StandsAt(Entity entity, int place) => places[entity.Place] == place;

    [MethodImpl(MethodImplOptions.NoInlining)]
    int[] MakePlacesFor(int place)
    {
        var before = places.Length;
        Array.Resize(ref places, (int)BitOperations.RoundUpToPowerOf2((uint)place + 1));
        places.AsSpan(before).Fill(nothing);
        return places;
    }

    Entity[] MakeRoom()
    {
        CloseHoles();
        if (length > Members.Length / 2)
        {
            var more = NewArray(Members.Length * 2);
            Array.Copy(Members, more, length);
            Members = more;
        }
        return Members;
    }

    /// <summary>Afterwards the members stand side by side, unless somebody walks over them: then nobody may move.</summary>
    private protected bool CloseHoles()
    {
        if (holes == 0)
            return true;
        if (walks > 0)
            return false;
        var end = 0;
        for (var place = 0; place < length; place++)
        {
            var entity = Members[place];
            if (!StandsAt(entity, place))
                continue;
            Members[end] = entity;
            places[entity.Place] = end++;
        }
        length = end;
        holes = 0;
        return true;
    }

    internal bool Contains(Entity entity) => IsIn(entity);

    /// <returns>How far the walk goes: who comes in later is not met.</returns>
    internal int BeginWalk()
    {
        CloseHoles();
        walks++;
        return length;
    }

    internal void EndWalk() => walks--;

    public override string ToString() => $"Group({matcher})";
}
