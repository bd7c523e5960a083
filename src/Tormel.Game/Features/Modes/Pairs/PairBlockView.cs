using Tormel.Game.Features.Modes.Framework.Visuals;

namespace Tormel.Game.Features.Modes.Pairs;

/// <summary>
/// White with a blue rim, and its picture on every side. A bomb makes the rim dark, and the block fills with red as its fuse
/// burns.
/// </summary>
[ViewAsset("PairBlock")]
sealed class PairBlockView
    : DressedBlockView,
        IPairImageMaterialListener,
        IPairModeSelectedBlockListener,
        IPairModeSelectedBlockRemovedListener,
        IPairModeBlockDestroyedListener,
        IPairModeInvalidMoveListener,
        IPairModeBombBlockListener,
        IAnyPairModeBombLeftTimeListener
{
    const float LeaveSeconds = 1;
    const float PulseSeconds = 0.8f;

    static readonly Color chosenRim = Color.Hex(0xFFA41B);
    static readonly Color chosen = Color.Hex(0xFFE9A8);
    static readonly Color danger = Color.Hex(0xFF5550);

    Timeline? pulse;
    Timeline? trembling;
    Node? spark;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IPairImageMaterialListener>(this, entity);
        Scope.Listen<IPairModeSelectedBlockListener>(this, entity);
        Scope.Listen<IPairModeSelectedBlockRemovedListener>(this, entity);
        Scope.Listen<IPairModeBlockDestroyedListener>(this, entity);
        Scope.Listen<IPairModeInvalidMoveListener>(this, entity);
        Scope.Listen<IPairModeBombBlockListener>(this, entity);
        Scope.Listen<IAnyPairModeBombLeftTimeListener>(this);
    }

    protected override void Dress()
    {
        var isBomb = LinkedEntity.isPairModeBombBlock;
        var isChosen = LinkedEntity.isPairModeSelectedBlock;
        Body.Rim = 0.125f;
        Body.ArrowColor =
            isChosen ? chosenRim
            : isBomb ? Ink
            : Contexts.gameMode.pairModeBlockMaterial.Value.Color;
        Body.Color = isChosen ? chosen : Paper;
        Body.FillColor = danger;
        if (LinkedEntity.hasPairImageMaterial)
            Body.Sign = new(
                "sticker:" + LinkedEntity.pairImageMaterial.Value.Name,
                Color.White,
                0.72f
            );
        spark = null;
        if (isBomb)
            AddSpark();
    }

    void AddSpark()
    {
        spark = new Node("spark", Visuals.InstantiatedModel)
        {
            LocalPosition = Vector3.Transform(
                new Vector3(0, 0.75f, 0),
                Quaternion.Inverse(LinkedEntity.orientation.Rotation)
            ),
        };
        spark.Add(
            new ModelRenderer
            {
                Model = "card",
                IsCard = true,
                Finish = Finish.Flame,
                IsInPile = false,
                Sign = new("icon:glint", chosenRim, 0.7f),
            }
        );
    }

    public void OnPairImageMaterial(GameEntity entity, Material value) => UpdateBlocks();

    public void OnPairModeSelectedBlock(GameEntity entity)
    {
        UpdateBlocks();
        trembling?.Stop(complete: true);
        pulse?.Stop(complete: true);
        pulse = Timeline
            .In(Scope)
            .Then(Tweens.PunchScale(Node, new Vector3(0.12f), PulseSeconds, 1))
            .Loop();
    }

    public void OnPairModeSelectedBlockRemoved(GameEntity entity)
    {
        pulse?.Stop(complete: true);
        UpdateBlocks();
        if (entity.isPairModeBombBlock)
            Tremble();
    }

    public void OnPairModeBlockDestroyed(GameEntity entity)
    {
        pulse?.Stop(complete: true);
        trembling?.Stop(complete: true);
        Vanish(LeaveSeconds, Ease.InBack, () => entity.isDestroyed = true);
    }

    public void OnPairModeInvalidMove(GameEntity entity) => OnInvalidMove(entity, Vector3.One);

    public void OnPairModeBombBlock(GameEntity entity)
    {
        UpdateBlocks();
        Punch(0.5f);
        Tremble();
    }

    public void OnAnyPairModeBombLeftTime(GameEntity entity, float value)
    {
        if (LinkedEntity.isPairModeBombBlock)
            Body.Fill = 1 - value / Configs.PairMode.BombDurationInSeconds;
        else if (spark != null)
        {
            // The bomb is gone, whether it was put out or went off.
            trembling?.Stop(complete: true);
            UpdateBlocks();
        }
    }

    void Tremble()
    {
        trembling?.Stop(complete: true);
        trembling = Timeline
            .In(Scope)
            .Then(Tweens.ShakePosition(Visuals.Node, 0.3f, new(0.025f), 20))
            .Wait(0.5f)
            .Loop();
    }
}
