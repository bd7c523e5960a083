namespace Tormel.Game.Base.Blockers;

/// <summary>
/// Many reasons behind one answer: whoever blocks adds itself and later takes back only its own reason. Each change is
/// announced, so that listeners of the component hear of it.
/// </summary>
public readonly struct Blockers<TReason>(
    HashSet<TReason> reasons,
    Action<HashSet<TReason>> announce
)
{
    public bool IsBlocked => reasons.Count > 0;

    public void Add(TReason reason)
    {
        if (reasons.Add(reason))
            announce(reasons);
    }

    public void Remove(TReason reason)
    {
        if (reasons.Remove(reason))
            announce(reasons);
    }
}
