using Game.Utils;

namespace Pallmere.Game.Ui;

/// <summary>
/// Lets guidance find its element by what the element currently shows. After it was switched off, the key has to be set again.
/// </summary>
[ForElement("Icon", "Image", "Button", "Toggle", "Row", "Column", "Box", "Stack")]
public class UiDynamicReferenceComponent : Component, IDespawnPoolEntity
{
    [Install] public IUiReferenceService UiReferenceService = null!;

    public UiReferenceKey Reference
    {
        get;
        set
        {
            UnregisterReference();
            field = value;
            RegisterReference();
        }
    }

    public virtual void OnDespawn() => UnregisterReference();

    protected virtual void RegisterReference()
    {
        if (Reference == default)
            return;
        UiReferenceService.UnregisterUiReference(Reference);
        UiReferenceService.RegisterUiReference(Reference, SceneObject);
    }

    /// <summary>Removes the key, unless another element has taken it over.</summary>
    protected virtual void UnregisterReference()
    {
        if (UiReferenceService is IBaseService { IsActive: true } && UiReferenceService.GetUiReference(Reference) == SceneObject)
            UiReferenceService.UnregisterUiReference(Reference);
    }

    protected override void OnDisabled() => UnregisterReference();
}
