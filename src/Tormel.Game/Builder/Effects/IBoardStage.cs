namespace Tormel.Game.Builder.Effects;

/// <summary>Shows what happens on the board for a moment.</summary>
public interface IBoardStage
{
    /// <summary>The thing lights up white.</summary>
    void Flash(BrisquellEntity thing);

    /// <summary>Something has arrived at the thing.</summary>
    void Meet(BrisquellEntity thing);

    /// <summary>The thing is seen a little longer than it is there, and whatever takes its place waits as long.</summary>
    void Linger(BrisquellEntity thing, float seconds);

    /// <summary>Stars around the thing, until somebody uses it.</summary>
    void Sparkle(BrisquellEntity thing, bool isYellow);

    /// <param name="place">In the builder's world.</param>
    void Play(string effect, Vector3 place);

    /// <summary>What a building has just earned, such as "+6".</summary>
    void Earn(string amount, Vector3 place);

    /// <summary>What the crate button has just taken.</summary>
    void Spend(int amount);

    /// <summary>A line of text that rises and fades.</summary>
    void Say(string text);
}
