namespace Tormel.Game.Skins.Progress;

public enum ProgressionTrackElementType
{
    Skin,
    Coins,
}
