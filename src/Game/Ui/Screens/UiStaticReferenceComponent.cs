using Game.Utils;

namespace Pallmere.Game.Ui;

/// <summary>
/// Lets tutorials and guidance find its object by a fixed key, even while it is disabled. If several objects have the key, the newest
/// counts.
/// </summary>
public sealed class UiStaticReferenceComponent : Component, IDespawnPoolEntity
{
    private UiReferenceKey _reference;

    [Install] public IUiReferenceService UiReferenceService = null!;

    public Key ZoneType;
    public Key TypeFilter;

    public UiReferenceKey GetReferenceKey() => _reference;

    public void RegisterReference()
    {
        _reference = new UiReferenceKey(ZoneType, EntityReference.Invalid, TypeFilter);
        if (ZoneType == default || !UiReferenceService.IsActive)
            return;
        UiReferenceService.UnregisterUiReference(_reference);
        UiReferenceService.RegisterUiReference(_reference, SceneObject);
    }

    public void OnDespawn()
    {
        if (UiReferenceService.IsActive && UiReferenceService.GetUiReference(_reference) == SceneObject)
            UiReferenceService.UnregisterUiReference(_reference);
    }

    protected override void OnEnabled() => RegisterReference();

    protected override void OnDestroyed() => OnDespawn();
}
