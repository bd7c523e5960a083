namespace Tormel.Game.Builder.Effects;

public static class FlasherService
{
    /// <summary>The thing lights up white for a moment: something has changed about it.</summary>
    public static void UseFlash2D(BrisquellEntity entity) => BoardEffects.Stage?.Flash(entity);
}
