namespace Tormel.Game.Levels.Ending;

/// <summary>What the player sees and hears in the moment in which the last block leaves.</summary>
static class WinEffects
{
    public static void Play(Contexts contexts) =>
        Sounds.Play(Configs.Level.LevelCompleteConfettiSfx, volume: 0.3f);
}
