namespace Pallmere.Game.Ui;

/// <summary>What tutorials and cinematics leave to the player.</summary>
public interface IInputRestriction
{
    /// <summary>Until it runs, nothing is restricted.</summary>
    bool IsActive { get; }

    bool IsAllDraggingDisabled();

    bool IsUiObjectInteractable(SceneObject? uiObject);

    /// <summary>Tells that something was pressed which is out of bounds now.</summary>
    void Refuse();
}
