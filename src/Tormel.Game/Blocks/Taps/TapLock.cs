namespace Tormel.Game.Blocks.Taps;

/// <summary>
/// A reason for which blocks take no taps. It belongs to a level, a popup or whatever else has a life, and ends with it at
/// the latest, so that no lock is ever left behind: <c>using var wait = TapLock.In(LevelService.Scope)</c>.
/// </summary>
public sealed class TapLock : IDisposable
{
    static readonly HashSet<TapLock> locks = [];

    readonly Scope scope;

    static TapLock() => Statics.OnReset(locks.Clear);

    TapLock(Scope scope) => this.scope = scope;

    public static bool IsAny => locks.Count > 0;

    /// <returns>To be disposed of when blocks take taps again, if that is before the scope's end.</returns>
    public static TapLock In(Scope scope)
    {
        var added = new TapLock(scope);
        locks.Add(added);
        return scope.Own(added);
    }

    public void Dispose()
    {
        if (locks.Remove(this))
            scope.Release(this);
    }
}
