namespace Tormel.Entities;

/// <summary>
/// A thing of the game: an identity that carries components. The accessors of its components are generated.
/// It is destroyed once, but its object is used again only when nobody retains it any more.
/// </summary>
public abstract partial class Entity
{
    Context context = null!;
    ComponentColumn[] columns = null!;
    int holds;

    /// <summary>The creation index; once it was destroyed the complement of it.</summary>
    int life;

    /// <summary>Where the context keeps it. Never changes.</summary>
    internal int Place { get; private set; }

    /// <summary>Tells apart the lives of an object that is used again.</summary>
    public int creationIndex => isEnabled ? life : ~life;

    /// <summary>False once it was destroyed.</summary>
    public bool isEnabled => life >= 0;

    internal void Settle(Context context, int place)
    {
        this.context = context;
        columns = context.Columns;
        Place = place;
    }

    internal void Enable(int creationIndex)
    {
        life = creationIndex;
        holds = 1;
    }

    /// <summary>Takes everything off it and gives it back. Whoever retains it still finds it, empty.</summary>
    public void Destroy()
    {
        if (!isEnabled)
            throw DestroyedTwice();
        life = ~life;
        TakeAllOff();
        LetGo();
    }

    /// <summary>Keeps the object from being used again, also after the entity was destroyed, until the release.</summary>
    public void Retain(object owner)
    {
        if (holds == 0)
            throw new EntityException(
                $"{owner} cannot retain {this}!",
                "It was given back long ago."
            );
        var owners = context.Owners[Place] ??= [];
        if (owners.Contains(owner))
            throw new EntityException(
                $"{owner} retains {this} already!",
                "An owner retains an entity once."
            );
        owners.Add(owner);
        holds++;
    }

    public void Release(object owner)
    {
        if (context.Owners[Place] is not { } owners || !owners.Remove(owner))
            throw new EntityException(
                $"{owner} cannot release {this}!",
                "Only an owner that retains it can."
            );
        LetGo();
    }

    internal bool IsRetained => context.Owners[Place]?.Count > 0;

    /// <summary>Like <see cref="Retain"/> for collectors, which know themselves what they hold.</summary>
    internal void Hold() => holds++;

    internal void LetGo()
    {
        if (--holds == 0)
            context.TakeBack(Place);
    }

    public override string ToString()
    {
        var names = Carried().ConvertAll(index => context.ComponentNames[index]);
        return $"{context.Name}_{creationIndex}({string.Join(", ", names)})";
    }
}
