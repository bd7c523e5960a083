namespace Tormel.Game.Base.Ui.Effects;

public static class GameContextEffectsExtension
{
    /// <summary>Plays an effect. What isn't given stays as the effect was made.</summary>
    public static GameEntity CreateEffect(
        this GameContext game,
        string asset,
        Vector3? position = null,
        Quaternion? rotation = null,
        Vector3? scale = null,
        Color? color = null,
        IView? parent = null
    )
    {
        var entity = game.CreateEntity();
        entity.AddAsset(asset);
        entity.isPooled = true;
        if (position is { } place)
            entity.AddEffectPosition(place);
        if (rotation is { } turn)
            entity.AddEffectRotation(turn);
        if (scale is { } size)
            entity.AddEffectScale(size);
        if (color is { } tint)
            entity.AddEffectColor(tint);
        if (parent != null)
            entity.AddParent(parent);
        return entity;
    }
}
