namespace Tormel.Game.Features.Skins.Selection;

/// <summary>Opens by itself when its time has come.</summary>
sealed class SkinSelectionTimeUnlockView : SkinSelectionBase
{
    public SkinSelectionTimeUnlockView(Scope scope, GameEntity skin)
        : base(scope, skin) =>
        Lock.Put(
            new CountdownLabel(skin.skinUnlockTime.Value, new(34, FontWeight.Black, Tones.White))
        );
}
