namespace Tormel.Game.Features.Modes.Race;

/// <summary>Somebody in a race.</summary>
public abstract class PvpParticipant(string name, Color color, string? flag)
{
    public string Name { get; } = name;
    public Color Color { get; } = color;
    public string? FlagSprite { get; } = flag;
    public int Score { get; private set; }
    public abstract bool IsAi { get; }

    public void IncreaseScore() => Score++;
}
