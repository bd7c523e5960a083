namespace Tormel.Game.Builder.Idle;

/// <summary>Houses that earn coins by themselves.</summary>
sealed class IdleFeature : Feature
{
    public IdleFeature(Contexts contexts) { }
}
