namespace Tormel.Game.Builder.Saving;

/// <summary>
/// Runs at the end of each frame, when everybody is done. Whatever saves a part of the builder is put in here, so that all
/// parts on the disk belong to the same moment: nothing is lost or doubled when the power goes.
/// </summary>
public sealed class SavingBarrier : Feature;
