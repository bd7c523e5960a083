/*
 * Names the edge of the screen that a banner keeps to.
 */
namespace Tormel.Game.Base.Ads;

public enum BannerPosition
{
    Top,
    Bottom,
}
