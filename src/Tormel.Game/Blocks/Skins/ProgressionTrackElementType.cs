namespace Tormel.Game.Blocks.Skins;

public enum ProgressionTrackElementType
{
    Skin,
    Coins,
}
