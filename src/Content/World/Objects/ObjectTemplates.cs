namespace Pallmere.Content.World;

/// <summary>
/// Defines the look and the behaviour of each type of world object. The behaviour depends on the archetype unless the type has its own, so
/// most types only need one line for their model. Without a model they show a placeholder.
/// </summary>
internal sealed class ObjectTemplates(AssetList assets)
{
    private readonly Dictionary<ZoneArchetype, ObjectKind> _kindsOfArchetypes = [];
    private readonly Dictionary<Key, ObjectKind> _kindsOfTypes = [];

    /// <summary>Adds a single rigid model in the middle of the object's footprint.</summary>
    public void Add(Key type, Func<Sculptor> model, AssetVariation variation = AssetVariation.None) =>
        Add(type, () => Kinds.Plant($"Object {(int)type} {variation}", model), variation);

    /// <param name="variation">The theme of a stage, or a construction step.</param>
    public void Add(Key type, Func<SceneObject> view, AssetVariation variation = AssetVariation.None)
    {
        if (variation == AssetVariation.None)
            assets.Add(AssetCategory.WorldObjectPrefab, type, () => new Template(() => Fadable(view())));
        else
            assets.Add(AssetCategory.WorldObjectPrefab, type, variation, () => new Template(() => Fadable(view())));
    }

    /// <summary>Adds the normal look of a kit, and those of its steps that the type shows while it is being built.</summary>
    public void Add(Key type, ModelKit kit, params int[] steps)
    {
        Add(type, () => kit.Make());
        foreach (var (variation, step) in AssetVariationLookUp.AssetVariations.Zip(steps))
            Add(type, () => kit.Make(step), variation);
    }

    public void SetKind(ZoneArchetype archetype, ObjectKind kind) => _kindsOfArchetypes.Add(archetype, kind);

    public void SetKind(Key type, ObjectKind kind) => _kindsOfTypes.Add(type, kind);

    /// <summary>Creates the templates when all areas have added their types. An object without a behaviour becomes a decoration.</summary>
    public void Finish()
    {
        var design = DesignDocuments.KeyMapping;
        var placeable = design.GroupEntries.Single(static entry => entry.ZoneType == ZoneTypeNames.Group.WorldObject).Keys.ToHashSet();
        foreach (var entry in design.ArchetypeEntries)
        {
            foreach (var type in entry.Keys)
            {
                if (_kindsOfArchetypes.GetValueOrDefault(entry.ZoneType) is { } kind)
                    _kindsOfTypes.TryAdd(type, kind);
                else if (placeable.Contains(type))
                    _kindsOfTypes.TryAdd(type, ObjectKinds.Decoration);
            }
        }

        foreach (var (type, kind) in _kindsOfTypes)
            assets.Add(AssetCategory.StateChartPrefab, type, () => new Template(() => Liftable(WorldObjectBuilder.Build(type, kind))));
    }

    /// <summary>While the player is placing the object, it is drawn in front of everything else.</summary>
    private static SceneObject Liftable(SceneObject worldObject)
    {
        worldObject.Get<WorldObjectComponent>()!.ViewParent.Add(new LayerChangeComponent
        {
            Enabled = false, OverrideLayer = WorldLayers.BuildingHighlight, AffectedLayerMask = Layers.MaskOf(Layers.Default),
        });
        return worldObject;
    }

    private static SceneObject Fadable(SceneObject view)
    {
        if (view.Get<FadeObjectView>() == null)
            view.Add<FadeObjectView>();
        return view;
    }
}
