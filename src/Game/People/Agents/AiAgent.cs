namespace Pallmere.Game.People;

/// <summary>
/// Controls one character with four layers. Requests are passed down as direct calls: from control to behaviour, action and movement. Each
/// layer reads the results of the layer below, which is why the lowest layer is updated first.
/// </summary>
public sealed class AiAgent
{
    private readonly AbstractControlLayer _controlLayer;
    private readonly BehaviourLayer _behaviourLayer;
    private readonly ActionLayer _actionLayer;
    private readonly MovementLayer _movementLayer;

    public AiAgent(
        MovementLayerData movementLayerData, ActionLayerData actionLayerData, BehaviourLayerData behaviourLayerData,
        AbstractControlLayer controlLayer)
    {
        _movementLayer = actionLayerData.MovementLayer = new MovementLayer(movementLayerData);
        _actionLayer = behaviourLayerData.ActionLayer = new ActionLayer(actionLayerData);
        _behaviourLayer = controlLayer.Data.BehaviourLayer = new BehaviourLayer(behaviourLayerData);
        _controlLayer = controlLayer;
    }

    public bool Paused { get; set; }

    public EntityId EntityId => _controlLayer.Data.EntityId;

    public void Start()
    {
        _movementLayer.Start();
        _actionLayer.Start();
        _behaviourLayer.Start();
        _controlLayer.Start();
    }

    public void Update()
    {
        if (Paused)
            return;
        _movementLayer.Update();
        _actionLayer.Update();
        _behaviourLayer.Update();
        _controlLayer.Update();
    }

    public void Stop() => _controlLayer.Stop();
}
