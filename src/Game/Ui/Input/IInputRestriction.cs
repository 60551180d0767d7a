namespace Pallmere.Game.Ui;

/// <summary>Decides what the player may do during tutorials and films.</summary>
public interface IInputRestriction
{
    /// <summary>Whether the service is running. Until then, nothing is restricted.</summary>
    bool IsActive { get; }

    bool IsAllDraggingDisabled();

    bool IsUiObjectInteractable(SceneObject? uiObject);

    /// <summary>Called when the player has pressed something that isn't allowed now.</summary>
    void Refuse();
}
