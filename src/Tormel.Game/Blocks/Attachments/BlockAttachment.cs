namespace Tormel.Game.Blocks.Attachments;

/// <summary>
/// Things that hang on a block: ice, a lock, a mark. Each is an entity of its own, so a feature can give it what it needs to
/// remember. It moves with its block, and ends with it or with the level.
/// </summary>
public static class BlockAttachment
{
    public static GameEntity Create<T>(GameEntity host)
        where T : BlockAttachmentView, new() => Create(host, ViewAssets.NameOf<T>());

    /// <param name="view">The name of a <see cref="BlockAttachmentView"/>, where the tuning says which.</param>
    public static GameEntity Create(GameEntity host, string view)
    {
        var attachment = Contexts.sharedInstance.game.CreateEntity();
        attachment.isCleanUpWithLevel = true;
        attachment.AddReferenceBlock(host);
        attachment.AddAsset(view);
        return attachment;
    }
}
