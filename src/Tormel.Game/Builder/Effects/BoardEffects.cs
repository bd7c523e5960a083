namespace Tormel.Game.Builder.Effects;

/// <summary>What is seen on the board for a moment: rules name it, and the board's view shows it.</summary>
public static class BoardEffects
{
    public const string Poof = "poof";
    public const string Confetti = "confetti";
    public const string Fanfare = "fanfare";
    public const string Dust = "dust";
    public const string VineHit = "vine-hit";

    static BoardEffects() => Statics.OnReset(static () => Stage = null);

    /// <summary>None while there is no board to see.</summary>
    public static IBoardStage? Stage { get; set; }

    public static void Play(string? effect, Vector3 place)
    {
        if (!string.IsNullOrEmpty(effect))
            Stage?.Play(effect, place);
    }
}
