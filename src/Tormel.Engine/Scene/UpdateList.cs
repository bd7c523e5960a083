using System.Reflection;

namespace Tormel.Engine.Scene;

/// <summary>
/// The behaviours that have something to do in each step, in the order in which they were enabled. Most have not,
/// and a level has thousands of them.
/// </summary>
sealed class UpdateList
{
    static readonly Dictionary<Type, bool> working = [];

    readonly List<Behaviour?> behaviours = [];
    int holes;

    public void Add(Behaviour behaviour)
    {
        if (!Works(behaviour.GetType()))
            return;
        behaviour.UpdateIndex = behaviours.Count;
        behaviours.Add(behaviour);
    }

    public void Remove(Behaviour behaviour)
    {
        if (behaviour.UpdateIndex < 0)
            return;
        behaviours[behaviour.UpdateIndex] = null;
        behaviour.UpdateIndex = -1;
        holes++;
    }

    /// <summary>Those enabled meanwhile wait for the next pass.</summary>
    public void Run(bool late, Action<Exception> onError)
    {
        if (!late)
            CloseHoles();
        var count = behaviours.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                if (late)
                    behaviours[i]?.LateUpdate();
                else
                    behaviours[i]?.Update();
            }
            catch (Exception error)
            {
                onError(error);
            }
        }
    }

    void CloseHoles()
    {
        if (holes == 0)
            return;
        holes = 0;
        behaviours.RemoveAll(static behaviour => behaviour == null);
        for (var i = 0; i < behaviours.Count; i++)
            behaviours[i]!.UpdateIndex = i;
    }

    static bool Works(Type type)
    {
        if (!working.TryGetValue(type, out var works))
            working[type] = works =
                Overrides(type, "OnStart")
                || Overrides(type, "OnUpdate")
                || Overrides(type, "OnLateUpdate");
        return works;
    }

    static bool Overrides(Type type, string hook) =>
        type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)!.DeclaringType
        != typeof(Behaviour);
}
