namespace Tormel.Game.Services.Ads;

public enum BannerPosition
{
    Top,
    Bottom,
}
