namespace Pallmere.Game.World;

/// <summary>A place for objects that belong to the weather, such as snowfall.</summary>
public sealed class WeatherAttachmentSlot : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;

    public required WeatherAttachmentSlotKey SlotKey { get; init; }

    /// <summary>The layers on which the slot stays empty.</summary>
    public uint DisableInLayers { get; init; } = Layers.MaskOf(Layers.UI);

    /// <summary>The parent of the attachment. By default it is the slot itself.</summary>
    public Transform? Target { get; init; }

    public Vector3 LocalPosition { get; init; }

    /// <summary>The rotation about each axis, in degrees.</summary>
    public Vector3 LocalRotation { get; init; }

    public Vector3 LocalScale { get; init; } = Vector3.One;

    public SceneObject? Attachment { get; private set; }

    protected override void OnEnabled()
    {
        MessageHub.Subscribe<WeatherChangedEvent>(_ => RecreateAttachment(), this);
        MessageHub.Subscribe<WeatherAttachmentVisibilityChangedEvent>(_ => RecreateAttachment(), this);
        RecreateAttachment();
    }

    protected override void OnDisabled()
    {
        MessageHub.UnsubscribeAll(this);
        DestroyAttachment();
    }

    private void RecreateAttachment()
    {
        DestroyAttachment();
        if (Layers.Contains(DisableInLayers, SceneObject.Layer)
            || WeatherEffectsService is not { IsActive: true, AreAttachmentsVisible: true }
            || WeatherEffectsService.GetActiveWeatherSetting() is not { } setting
            || Array.Find(setting.Attachments, attachment => attachment.SlotKey == SlotKey).Prefab is not { } template)
        {
            return;
        }

        Attachment = template.Instantiate((Target ?? Transform).SceneObject);
        Attachment.Name += " (Weather Attachment)";
        var place = Attachment.Transform;
        place.LocalPosition = LocalPosition;
        place.LocalRotation = Rotation.Euler(LocalRotation);
        place.LocalScale = LocalScale;
    }

    /// <summary>
    /// The attachment is hidden at once, because it would otherwise still be in a photograph that is taken in this frame.
    /// </summary>
    private void DestroyAttachment()
    {
        Attachment?.ActiveSelf = false;
        Attachment?.Destroy();
        Attachment = null;
    }
}
