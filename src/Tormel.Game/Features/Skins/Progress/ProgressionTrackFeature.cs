namespace Tormel.Game.Features.Skins.Progress;

/// <summary>
/// The skin that fills up a little with every win. Wins are counted by <see cref="SkinTrack.Advance"/>, in the step in which the
/// level is won.
/// </summary>
sealed class ProgressionTrackFeature : Feature
{
    public ProgressionTrackFeature(Contexts contexts) => Add(new FollowThemeSystem(contexts.game));

    /// <summary>A theme that was switched on or off since the last run has a skin of its own.</summary>
    sealed class FollowThemeSystem(GameContext game) : IInitializeSystem
    {
        public void Initialize()
        {
            if (game.hasSkinProgressCurrentSkin)
                SkinTrack.ChooseSkin();
        }
    }
}
