using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>A rival that the game makes up. It taps the same pile, now and then in vain.</summary>
public sealed class PvpAiOpponent(
    string name,
    Color color,
    string? flag,
    PvpAiOpponentAlgorithmData skill
) : PvpParticipant(name, color, flag)
{
    CountdownTimer? taps;

    public override bool IsAi => true;

    public void StartPlaying(Scope level)
    {
        if (taps == null)
        {
            var timer = taps = new(
                new Vector2(skill.MinDecisionDuration, skill.MaxDecisionDuration),
                loopCount: -1
            );
            timer.OnLoopComplete += Play;
            level.OnEnd(timer.Destroy);
        }
        taps.Start();
    }

    public void PausePlaying() => taps?.Pause();

    void Play()
    {
        var isGood = RandomService.Game.Bool(skill.MoveOutSuccessRate);
        if (
            !(
                isGood
                    ? BlockService.TryGetMovableBlockEntity(out var block)
                    : BlockService.TryGetRandomImmovableBlockEntity(out block)
            )
        )
            return;
        block!.ReplacePvpBlockMovedByParticipant(this);
        block.isMovedByOthers = true;
        BlockService.TryMoveBlock(block);
    }
}
