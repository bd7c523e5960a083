namespace Tormel.Game.Blocks.Rules;

/// <summary>Kind and shape of a block. The numbers stand in saved games and never change.</summary>
public enum BlockType
{
    Custom = 0,
    Custom_R = 50,
    Static1X1 = 101,
    Static1X2 = 102,
    CoinBlock1x1 = 150,
    GoldenBlock1x1 = 153,
    TokenBlock1x1 = 154,
    TrappedCharacterBlock1x1 = 155,
    Fwd1X1 = 201,
    Fwd1X2 = 202,
    Fwd2X1 = 203,
    Fwd2X2 = 204,
    Fwd1X1_R = 251,
    Fwd1X2_R = 252,
    FwdBck1X1 = 301,
    FwdBck1X2 = 302,
    FwdBck1X1_R = 351,
    FwdBck1X2_R = 352,
    Linked3 = 370,
    Linked4 = 371,
    Linked5 = 372,
    ContagiousBlock = 400,
}
