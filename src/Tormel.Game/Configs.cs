namespace Tormel.Game;

/// <summary>The tuning records of all modules: <c>Configs.IceBlocks.UnlockLevel</c>.</summary>
public static partial class Configs;
