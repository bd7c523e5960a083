namespace Tormel.Game.Features.MainTrack.Reports;

sealed record LivesData(bool Enabled, int GivenLives);
