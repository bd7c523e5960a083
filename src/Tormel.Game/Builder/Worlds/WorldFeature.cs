using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Worlds;

/// <summary>Worlds follow each other; nobody goes back.</summary>
sealed class WorldFeature : Feature
{
    public static readonly Saved<int> WorldIndex = new("WorldIndex", 0);

    /// <summary>The last world whose end the player was told of.</summary>
    public static readonly Saved<int> EndSeen = new("WorldEndSeen", -1);

    public WorldFeature(Contexts contexts)
    {
        Add(new LoadWorldSystem(contexts));
        Add(new PrestigeSystem(contexts));
        Insert(new SaveWorldSystem(contexts), folder: typeof(SavingBarrier));
    }
}
