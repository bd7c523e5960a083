/// <summary>The world of the running game. Its contexts are generated from the context attributes.</summary>
public sealed partial class Contexts
{
    static Contexts? shared;

    static Contexts() => Statics.OnReset(() => shared = null);

    /// <summary>
    /// Made when it is first asked for, and once for each run of the game. Static services ask here; a system, feature or mode
    /// is handed its world, and uses that.
    /// </summary>
    public static Contexts sharedInstance
    {
        get => shared ??= new Contexts();
        set => shared = value;
    }
}
