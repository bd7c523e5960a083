namespace Tormel.Game.Blocks.Taps;

[Config("TormelInput")]
public interface ITormelInputConfig
{
    /// <summary>Pixels that a finger may move on a block and still tap it; 0 = any.</summary>
    float DragThreshold { get; }

    /// <summary>Seconds that a finger may rest on a block and still tap it.</summary>
    float MaxTapDuration { get; }
}
