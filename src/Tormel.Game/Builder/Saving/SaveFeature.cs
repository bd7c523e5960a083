namespace Tormel.Game.Builder.Saving;

/// <summary>Keeps the board as it stands, after each step that changes it.</summary>
sealed class SaveFeature : Feature
{
    public SaveFeature(Contexts contexts)
    {
        Add(new RememberVersionSystem());
        Insert(new SaveBoardSystem(contexts), folder: typeof(SavingBarrier));
    }
}
