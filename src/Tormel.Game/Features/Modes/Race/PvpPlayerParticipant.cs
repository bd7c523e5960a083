namespace Tormel.Game.Features.Modes.Race;

public sealed class PvpPlayerParticipant(string name, Color color, string? flag)
    : PvpParticipant(name, color, flag)
{
    public override bool IsAi => false;
}
