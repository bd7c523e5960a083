namespace Tormel.Game.Features.Skins.Selection;

/// <summary>Comes with won levels, and tells how many are still missing.</summary>
sealed class SkinSelectionLevelUnlockView : SkinSelectionBase, IAnyCurrentLevelListener
{
    readonly UiLabel levels = Kit.Text("", new(34, FontWeight.Black, Tones.White));

    public SkinSelectionLevelUnlockView(Scope scope, GameEntity skin)
        : base(scope, skin)
    {
        Lock.Put(levels);
        scope.Listen<IAnyCurrentLevelListener>(this);
    }

    public override void RefreshView()
    {
        base.RefreshView();
        UpdateLevel();
    }

    public void OnAnyCurrentLevel(GameEntity entity, int value) => UpdateLevel();

    void UpdateLevel() =>
        levels.LocalizeTextKey = Localization.Current.SkinSelectorSkinButtonLevelLock(
            $"{LevelService.GetCompleteNormalLevelCount()}",
            $"{Skin.skinUnlockOrder.Value}"
        );
}
