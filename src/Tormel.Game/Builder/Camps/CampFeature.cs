namespace Tormel.Game.Builder.Camps;

/// <summary>Finished boards, which go on earning.</summary>
sealed class CampFeature : Feature
{
    public CampFeature(Contexts contexts) { }
}
