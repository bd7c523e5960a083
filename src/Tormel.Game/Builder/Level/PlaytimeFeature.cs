using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Level;

/// <summary>Counts the time that the player spends in the builder.</summary>
sealed class PlaytimeFeature : Feature
{
    public PlaytimeFeature(Contexts contexts) =>
        Insert(new PlaytimeTickSystem(contexts), folder: typeof(SavingBarrier));
}
