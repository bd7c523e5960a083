namespace Tormel.Game.Blocks.Skins;

/// <summary>One page of the skin screen.</summary>
/// <param name="LocalizedName">Key of its title in the texts.</param>
/// <param name="Type">The skins it shows, one of <see cref="SkinType"/>.</param>
/// <param name="Skins">Its sections, by the way in which their skins are won.</param>
public readonly record struct SkinPage(
    string LocalizedName,
    string Type,
    string PageIcon,
    SkinUnlockType[] Skins
);
