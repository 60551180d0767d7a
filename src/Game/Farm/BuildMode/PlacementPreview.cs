namespace Pallmere.Game.Farm;

/// <summary>
/// The object that a mode offers to the player. It has no entity until it is bought, and is then kept as the object of the new entity.
/// </summary>
internal sealed class PlacementPreview
{
    private int _offer;

    /// <summary>The object, or null while it is loading and for a type that can't be shown.</summary>
    public WorldObjectComponent? Subject { get; private set; }

    public bool Exists() => Subject != null;

    public void Load(
        IAssetService assets, IGameWorldReferenceService world, Key type, IStateChartDoActivity activity,
        Action<WorldObjectComponent> place)
    {
        var offer = ++_offer;
        assets.LoadAsset<Template>(type, AssetCategory.StateChartPrefab, template =>
        {
            if (offer != _offer || template == null || !world.IsActive || world.InteractableRoot?.SceneObject is not { } root)
                return;
            Subject = template.Instantiate(root).Get<WorldObjectComponent>()!;
            place(Subject);
        }, activity);
    }

    /// <summary>Adds the transitions from the state in which the preview is loading.</summary>
    public void AddWaitForView(IStateChartStateEditor loading, IStateChartVertexEditor shown, IStateChartVertexEditor missing)
    {
        var exists = loading.StateChartEditor.Choice("HasPreviewChoice");
        var wait = loading.StateChartEditor.State("WaitForView");
        loading.Transition().Target(exists);
        exists.Transition().Condition(Exists).Target(wait);
        exists.Transition().ElseCondition().Target(missing);
        wait.Do(activity => Subject!.WaitForView(activity));
        wait.Transition().Target(shown);
    }

    public void Keep(IWorldAssetService worldAssets)
    {
        worldAssets.RegisterLoadedWorldObject(Subject!.SceneObject, Subject.EntityId);
        worldAssets.RegisterLoadedRenderers(Subject.EntityId);
        Subject = null;
    }

    /// <summary>Removes the preview, even if it is still loading.</summary>
    public void Discard()
    {
        _offer++;
        if (Subject.IsAlive())
            Subject.Get<WorldObjectStateChart>()!.TriggerDestruction();
        Subject = null;
    }
}
