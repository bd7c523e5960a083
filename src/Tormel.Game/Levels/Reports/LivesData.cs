namespace Tormel.Game.Levels.Reports;

sealed record LivesData(bool Enabled, int GivenLives);
