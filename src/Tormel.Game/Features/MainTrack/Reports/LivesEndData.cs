namespace Tormel.Game.Features.MainTrack.Reports;

/// <param name="ExtraLives">Lives that the player got on top during the level.</param>
sealed record LivesEndData(bool Enabled, int GivenLives, int ExtraLives, int LeftLives);
