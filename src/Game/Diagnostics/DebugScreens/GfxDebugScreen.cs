/*
 * Lets a developer place the camera at typed, stored or pasted coordinates and switch parts of the
 * picture on and off. OnLoaded attaches the handlers and, through ConnectSwitches, pairs toggles
 * with functions that read the real state. Each beat of the base class calls Refresh, which
 * rewrites the labels and sets those toggles from that state. Camera data travels as one Vector4,
 * with the target point in X, Y, Z and the distance in W, between CurrentView, the fields,
 * CameraSlots and MoveCamera.
 */
using System.Globalization;

namespace Pallmere.Game.Diagnostics;

/// <summary>Moves the camera to exact positions and disables parts of the picture, in order to measure how long they take.</summary>
public sealed class GfxDebugScreen : DeveloperView
{
    public const string TestObjName = "_TestObj";

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    [UiRef] public Label VersionText = null!;
    [UiRef] public SceneObject DialogPanel = null!;
    [UiRef] public Button OpenDialogButton = null!;
    [UiRef] public Button CloseDialogButton = null!;

    // Both arrays contain X, Y, Z and the zoom, in this order.
    [UiRef] public Label[] CurrentValues = [];
    [UiRef] public InputField[] Inputs = [];
    [UiRef] public Button InputCommitButton = null!;
    [UiRef] public Button InputGetButton = null!;

    [UiRef] public Button[] SaveButtons = [];
    [UiRef] public Button[] LoadButtons = [];
    [UiRef] public Button ToClipboardButton = null!;
    [UiRef] public Button FromClipboardButton = null!;

    [UiRef] public Toggle ParticleSystems = null!;
    [UiRef] public Toggle SkinnedMeshes = null!;
    [UiRef] public Toggle MicroVegetation = null!;
    [UiRef] public Toggle Shadows = null!;
    [UiRef] public Toggle Water = null!;
    [UiRef] public Toggle Terrain = null!;
    [UiRef] public Toggle CaptureOpaquePass = null!;
    [UiRef] public Toggle Interactables = null!;
    [UiRef] public Toggle TestObjects = null!;

    private readonly List<(Toggle Toggle, Func<bool> IsOn)> _switches = [];

    protected override TriggerType Beat => TriggerType.OncePerSecondGameTime;

    /// <summary>
    /// Null while no game world is active. The labels then show "-", and saving or moving the
    /// camera does nothing.
    /// </summary>
    private GameCamera? GameCamera => GameWorldReferenceService.IsActive ? GameWorldReferenceService.GameCamera : null;

    private Vector4? CurrentView => GameCamera is { } camera ? new Vector4(camera.BuildModeCursor, camera.CurrentCameraDistance) : null;

    private SceneObject? InteractablesRoot => GameCamera == null ? null : GameWorldReferenceService.InteractableRoot.SceneObject;

    protected override void OnLoaded()
    {
        OpenDialogButton.Clicked.Add(() => ShowDialog(true));
        CloseDialogButton.Clicked.Add(() => ShowDialog(false));
        InputGetButton.Clicked.Add(GetInput);
        // Text that isn't a finite number is parsed as 0, so "12.5", "abc", "3", "20" moves the
        // camera to (12.5, 0, 3) at distance 20.
        InputCommitButton.Clicked.Add(() => MoveCamera(CameraSlots.Parse(Inputs.Select(static input => input.Text))));
        // The text has four numbers per load button, so 3 buttons give 12. A slot that was never
        // saved is exported with the current view, or with zeros when no world is active.
        ToClipboardButton.Clicked.Add(() => Clipboard.Text = CameraSlots.Export(LoadButtons.Length, CurrentView ?? default));
        // Importing only overwrites the stored slots. The camera stays where it is until a load
        // button is clicked.
        FromClipboardButton.Clicked.Add(static () => CameraSlots.Import(Clipboard.Text));
        foreach (var (id, save) in SaveButtons.Index())
        {
            save.Clicked.Add(() => SaveCamera(id));
            // Requires a load button for each save button, because both share the index as slot
            // number. An empty slot falls back to the current view, so loading it keeps the camera
            // in place.
            LoadButtons[id].Clicked.Add(() => MoveCamera(CameraSlots.GetCameraPrefs(id, CurrentView ?? default)));
        }

        ConnectSwitches();
    }

    protected override void OnOpeningView()
    {
        // Needs no matching code here, because OnClosingView of the base class removes all
        // subscriptions of this object.
        MessageHub.Subscribe<StageLoadedEvent>(static _ => GFXCheatsUtils.ClearDisabledComponents(), this);
        ShowDialog(true);
        base.OnOpeningView();
    }

    protected override void Refresh()
    {
        var client = ApplicationHelper.Version;
        // A missing "v" means that the server hasn't answered yet: "1.4" without an answer, "v1.4"
        // if both versions are equal, "v1.4 / 1.5" if they differ.
        VersionText.Text = ServerVersion == null ? client : ServerVersion == client ? $"v{client}" : $"v{client} / {ServerVersion}";
        // The invariant culture keeps the decimal point, so that CameraSlots.Parse can read a
        // label's text after GetInput has copied it.
        foreach (var (i, label) in CurrentValues.Index())
            label.Text = CurrentView?[i].ToString("###0.###", CultureInfo.InvariantCulture) ?? "-";
        _switches.ForEach(static entry => entry.Toggle.SetSilently(entry.IsOn()));
    }

    private static void ShowTestObjects(bool isOn)
    {
        // Inactive objects must be included, otherwise objects that were switched off here could
        // not be found and switched on again.
        foreach (var place in LoadedScenes.FindAll<Transform>(includeInactive: true)
            .Where(static place => place.SceneObject.Name == TestObjName))
        {
            place.SceneObject.ActiveSelf = isOn;
        }
    }

    private void ConnectSwitches()
    {
        Connect(ParticleSystems, GFXCheatsUtils.AreComponentsEnabled<ParticleSystem>, ShowParticleSystems);
        Connect(SkinnedMeshes, GFXCheatsUtils.AreComponentsEnabled<SkinnedMeshRenderer>,
            GFXCheatsUtils.EnableComponents<SkinnedMeshRenderer>);
        Connect(
            MicroVegetation, GFXCheatsUtils.AreComponentsEnabled<MicroVegetationRenderer>,
            GFXCheatsUtils.EnableComponents<MicroVegetationRenderer>);
        Connect(Shadows, GFXCheatsUtils.IsShadowsEnabled, GFXCheatsUtils.SetShadowsEnabled);
        ConnectLayer(Water, Layers.Find("Water"));
        ConnectLayer(Terrain, Layers.Find("Ground"));
        // Comparing with true makes the toggle show off when there is no camera. The setter then
        // has no effect, and the next Refresh resets the toggle.
        Connect(CaptureOpaquePass, () => GameCamera?.AllowOpaquePassCapturing == true, isOn => GameCamera?.AllowOpaquePassCapturing = isOn);
        Connect(Interactables, () => InteractablesRoot?.ActiveSelf == true, isOn => InteractablesRoot?.ActiveSelf = isOn);
        // Doesn't use Connect, so Refresh leaves this toggle as the user set it.
        TestObjects.Changed.Add(ShowTestObjects);

        void ConnectLayer(Toggle toggle, int layer) => Connect(
            toggle,
            () => GFXCheatsUtils.IsLayerEnabledInCamera(GameCamera?.Camera, layer),
            isOn => GFXCheatsUtils.SetLayerEnabledInCamera(GameCamera?.Camera, layer, isOn));

        void Connect(Toggle toggle, Func<bool> isOn, Action<bool> set)
        {
            toggle.Changed.Add(set);
            _switches.Add((toggle, isOn));
        }
    }

    private void ShowParticleSystems(bool isOn)
    {
        GFXCheatsUtils.EnableComponents<ParticleSystem>(isOn);
        // Switching the particles back on also initializes the fog again, if the world is active
        // and has fog. Switching them off leaves the fog alone.
        if (isOn && GameCamera != null)
            GameWorldReferenceService.Fog?.Initialize();
    }

    private void ShowDialog(bool isShown)
    {
        DialogPanel.ActiveSelf = isShown;
        OpenDialogButton.SceneObject.ActiveSelf = !isShown;
    }

    private void GetInput()
    {
        // Copies the displayed text, so values are rounded to three decimals, and a "-" is later
        // parsed as 0.
        foreach (var (input, label) in Inputs.Zip(CurrentValues))
            input.Text = label.Text;
    }

    private void SaveCamera(int id)
    {
        if (CurrentView is { } view)
            CameraSlots.SetCameraPrefs(id, view);
    }

    private void MoveCamera(Vector4 view)
    {
        GameCamera?.MoveCameraTarget(view.AsVector3(), 0, Eases.OutQuad);
        GameCamera?.ZoomCamera(view.W, 0, Eases.OutQuad);
    }
}
