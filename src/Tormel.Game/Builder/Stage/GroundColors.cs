namespace Tormel.Game.Builder.Stage;

/// <summary>What the islands are painted with, by day and by night.</summary>
static class GroundColors
{
    public readonly record struct Tile(Color Top, Color Face, Color Top2, Color Face2, Color Lip);

    public readonly record struct Island(
        Color Edge,
        Color EdgeFoot,
        Color Soil,
        Color DeepSoil,
        Color Wall,
        Color WallFoot
    );

    public readonly record struct Sea(Color Shore, Color Foam, Color Water);

    static readonly Tile grass = Of(0xAEE873, 0xA0DF67, 0x98DB62, 0x8AD058, 0x4FA64A);
    static readonly Tile sand = Of(0xFFE9B0, 0xFBDD98, 0xF9DD9B, 0xF3D085, 0xCF9A4A);
    static readonly Tile dusk = Of(0x9C8CEB, 0x9080E2, 0x8777DB, 0x7C6BD2, 0x4E3FA6);
    static readonly Tile marble = Of(0xF6F2FF, 0xEAE3FB, 0xE6DEF9, 0xD8CEF2, 0x9E8FD6);

    static readonly Island day = Of(0xFFE7AE, 0xFFDD96, 0xD9A058, 0xA9693A, 0xDDA865, 0xC98A4E);
    static readonly Island night = Of(0xE9DEFF, 0xD9C9FB, 0x7A63C9, 0x4B3A99, 0x8D74D8, 0x6E57BF);

    static readonly Sea daySea = new(Hex(0x1C9BD6), Hex(0xA9ECFF), Hex(0x46C4F2));
    static readonly Sea nightSea = new(Hex(0x1F56B8), Hex(0x8FD3FF), Hex(0x3A86E8));

    public static Tile TileOf(string id) =>
        id switch
        {
            "sand" => sand,
            "dusk" => dusk,
            "marble" => marble,
            _ => grass,
        };

    public static Island IslandOf(bool isNight) => isNight ? night : day;

    public static Sea SeaOf(bool isNight) => isNight ? nightSea : daySea;

    public static Color Hex(uint color, float alpha = 1) => Color.Hex(color, alpha);

    static Tile Of(uint top, uint face, uint top2, uint face2, uint lip) =>
        new(Hex(top), Hex(face), Hex(top2), Hex(face2), Hex(lip));

    static Island Of(uint edge, uint edge2, uint soil, uint deep, uint wall, uint wall2) =>
        new(Hex(edge), Hex(edge2), Hex(soil), Hex(deep), Hex(wall), Hex(wall2));
}
