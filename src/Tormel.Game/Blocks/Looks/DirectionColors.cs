namespace Tormel.Game.Blocks.Looks;

/// <summary>A block's colour tells where it leaves, so that a pile can be read at a glance.</summary>
static class DirectionColors
{
    static readonly Dictionary<Vector3Int, Color> colors = new()
    {
        [Vector3Int.Right] = Color.Hex(0xFFA41B),
        [Vector3Int.Left] = Color.Hex(0xFF5550),
        [Vector3Int.Up] = Color.Hex(0x1C93FF),
        [Vector3Int.Down] = Color.Hex(0x7B57F5),
        [Vector3Int.Back] = Color.Hex(0x12B886),
        [Vector3Int.Forward] = Color.Hex(0xF2549B),
    };

    static readonly Color still = Color.Hex(0xC9C3E6);

    public static Color Of(Vector3Int direction) => colors.GetValueOrDefault(direction, still);
}
