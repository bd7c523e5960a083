namespace Tormel.Entities;

/// <summary>
/// A thing of the game: an identity that carries components. The accessors of its components are generated.
/// It is destroyed once, but its object is used again only when nobody retains it any more.
/// </summary>
public abstract partial class Entity
{
    Context context = null!;
    ComponentColumn[] columns = null!;
    List<object>? owners;
    int holds;

    /// <summary>Where the context keeps it. Never changes.</summary>
    internal int Place { get; private set; }

    /// <summary>Tells apart the lives of an object that is used again.</summary>
    public int creationIndex { get; private set; }

    /// <summary>False once it was destroyed.</summary>
    public bool isEnabled { get; private set; }

    internal void Settle(Context context, int place)
    {
        this.context = context;
        columns = context.Columns;
        Place = place;
    }

    internal void Enable(int creationIndex)
    {
        this.creationIndex = creationIndex;
        isEnabled = true;
        holds = 1;
    }

    /// <summary>Takes everything off it and gives it back. Whoever retains it still finds it, empty.</summary>
    public void Destroy()
    {
        if (!isEnabled)
            throw DestroyedTwice();
        isEnabled = false;
        if (known.Count != 0)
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
        owners ??= [];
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
        if (owners is null || !owners.Remove(owner))
            throw new EntityException(
                $"{owner} cannot release {this}!",
                "Only an owner that retains it can."
            );
        LetGo();
    }

    internal bool IsRetained => owners?.Count > 0;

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
