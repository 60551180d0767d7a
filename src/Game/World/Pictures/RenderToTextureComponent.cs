/*
 * Turns a zone type into a rendered picture of its model. CaptureAsync loads the picture's
 * settings and the model, Photograph poses and dresses the model and waits over several frames
 * until it is ready, and Render draws it enlarged and scales it down into a render target that the
 * component keeps. That target is reused for the next picture, so a caller has to use or copy the
 * result before asking again. Disabling the component releases the target and ends a wait in
 * progress, after which the capture returns null.
 */
namespace Pallmere.Game.World;

/// <summary>
/// A photo studio. It loads the model of a type, poses and dresses it, and takes its picture in the light that screens use.
/// </summary>
public sealed class RenderToTextureComponent : RenderToTextureComponentBase
{
    private static readonly int ActivityHash = Animator.HashOf("Activity");
    private static readonly int VariantHash = Animator.HashOf("Variant");
    private static readonly int ActivityChangeHash = Animator.HashOf("ActivityChange");

    private readonly Material _shrink = new("Copy");
    /// <summary>
    /// Created by the first picture and resized for later ones. Callers receive this very object.
    /// </summary>
    private RenderTarget? _texture;
    /// <summary>
    /// The wait that Until started last, kept so that OnDisabled can end it even if its condition
    /// is never met.
    /// </summary>
    private TaskCompletionSource? _wait;

    [Install] public IAssetService AssetService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IWeatherEffectsService WeatherEffectsService = null!;
    [Install] public IPerformanceTuningService PerformanceTuningService = null!;

    /// <summary>The camera, which is disabled and only draws on request.</summary>
    public required Camera CaptureCamera { get; init; }

    /// <summary>The light, which is only enabled for the picture.</summary>
    public required Light Light { get; init; }

    public required ZoneType3dUI ModelLoader { get; init; }

    public OutlineEffectComponent? OutlineEffect { get; init; }

    /// <summary>The factor by which the picture is drawn larger and then scaled down, which smooths its edges.</summary>
    public float MultiSampleFactor { get; init; } = 1.5f;

    public override async Task<RenderTarget?> CaptureAsync(Key zoneType, ZonePlayerCustomizationState? customizationOverrideData)
    {
        if (zoneType == Key.None)
            return null;
        // Ranking portraits show the player character, so the settings, the category and the
        // variation are all looked up under that key.
        var subject = zoneType == Key.GlobalRankingPlayerPortraits ? Key.PlayerCharacter : zoneType;
        // A look that is passed in wins over the player's own. Other types without one get null
        // and are not dressed.
        var look = customizationOverrideData ?? (subject == Key.PlayerCharacter ? InfoService.Player?.Customization.Customization : null);
        var variation = subject != Key.PlayerCharacter || look is not { IsFemale: var isFemale } ? AssetVariation.None
            : isFemale ? AssetVariation.Female : AssetVariation.Male;
        if (await LoadConfig(subject) is not { } config)
        {
            CoreLogger.Error(
                PallmereClientLoggerCategory.PallmereClient_Visual,
                "Could not load TextureGenerationConfig for zone type " + GameEnum.GetName(subject));
            return null;
        }

        var category = ZoneKeyLookUp.IsInGroup(subject, ZoneTypeNames.Group.Ui3dObject)
            ? AssetCategory.Ui3dPrefab
            : AssetCategory.WorldObjectPrefab;
        // The component can be destroyed while the settings load, so this is checked before the
        // loader is used.
        if (!this.IsAlive() || await ModelLoader.LoadModel(category, subject, variation) is not { } model)
            return null;
        try
        {
            // The await is needed here: if the task were returned directly, the finally block
            // would unload the model before its picture is taken.
            return await Photograph(model, config, look);
        }
        finally
        {
            // If the model stayed, it would continue to move, and the characters in the world would look at it.
            if (this.IsAlive())
                ModelLoader.ZoneType = Key.None;
        }
    }

    protected override void OnDisabled()
    {
        RenderTextureUtils.SafeRelease(ref _texture);
        // Lets Photograph resume, notice that the component no longer runs and return null instead
        // of waiting forever.
        _wait?.TrySetResult();
    }

    private static void Pose(SceneObject model, TextureGenerationConfig config)
    {
        var place = model.Transform;
        place.LocalPosition = config.ModelPosition;
        place.LocalRotation = Rotation.Euler(config.ModelRotation);
        place.LocalScale = config.ModelScale;
        if (model.GetInChildren<Animator>() is not { } animator)
            return;
        animator.SafeSetInteger(ActivityHash, config.AnimationActivity);
        animator.SafeSetInteger(VariantHash, config.AnimationVariant);
        animator.SafeSetTrigger(ActivityChangeHash);
        // Moves the animation to the configured moment and then freezes it, so the pose stays the
        // same however many frames the wait takes.
        animator.Advance(config.AnimationTime);
        animator.Speed = 0;
    }

    private static bool IsShaped(SceneObject model) =>
        model.GetAllInChildren<Renderer>().SelectMany(static renderer => renderer.Pieces).All(static piece => piece.Mesh.IsShaped);

    private async Task<RenderTarget?> Photograph(SceneObject model, TextureGenerationConfig config, ZonePlayerCustomizationState? look)
    {
        Pose(model, config);
        var undressed = 0;
        foreach (var wardrobe in look == null ? [] : model.GetAllInChildren<CharacterCustomizationView>())
        {
            // Counting and subscribing come before the set is applied, so a wardrobe that finishes
            // during the call still brings the count back to zero.
            undressed++;
            wardrobe.OnAllAssetsLoaded += () => undressed--;
            wardrobe.ApplyCustomizationSet(look!.Value);
        }

        model.GetAllInChildren<WeatherAttachmentSlot>().ForEach(static slot => slot.Enabled = false);
        // The clothes must be loaded, the tuning service must be active because Render reads its
        // scale, and every mesh must be shaped.
        await Until(() => undressed == 0 && PerformanceTuningService.IsActive && IsShaped(model));
        return IsRunning ? Render(model, config) : null;
    }

    private Task<TextureGenerationConfig?> LoadConfig(Key zoneType)
    {
        var config = new TaskCompletionSource<TextureGenerationConfig?>();
        AssetService.LoadAsset<TextureGenerationConfig>(
            zoneType, AssetCategory.TextureGenerationConfig, loaded => config.TrySetResult(loaded), onFailed: () =>
                config.TrySetResult(null));
        return config.Task;
    }

    /// <summary>Waits at least one frame. The wait also ends when the studio is deactivated.</summary>
    private Task Until(Func<bool> condition)
    {
        // The routine completes its own local wait, so a later call that replaces the field can't
        // make it complete the wrong one.
        var wait = _wait = new TaskCompletionSource();
        StartRoutine(Steps());
        return wait.Task;

        IEnumerator Steps()
        {
            do
                yield return null;
            while (!condition());
            // OnDisabled may have completed the wait already, which SetResult would answer with an
            // exception.
            wait.TrySetResult();
        }
    }

    private RenderTarget Render(SceneObject model, TextureGenerationConfig config)
    {
        // Capped at 1, so tuning can shrink a picture but never enlarge it beyond its configured
        // size.
        var scale = Math.Min(PerformanceTuningService.GeneratedTextureScale, 1);
        var width = (int)(scale * config.Width);
        var height = (int)(scale * config.Height);
        _texture ??= new RenderTarget(width, height) { Name = "RenderToTextureComponent_Target" };
        _texture.Resize(width, height);

        // With a tuning scale of 0.5 and a configured width of 256, the result is 128 pixels wide.
        // A factor of 1.5 raises the scale to 0.75, so the model is drawn 192 pixels wide first.
        scale *= MultiSampleFactor;
        OutlineEffect?.OutlineWidth = scale * config.OutlineWidth;
        OutlineEffect?.OutlineColor = config.OutlineColor;
        // The target is set before the framing, which measures the model in the camera's pixels.
        using var large = CaptureCamera.Target = new RenderTarget((int)(scale * config.Width), (int)(scale * config.Height));
        model.GetAllInChildren<Smoke>().ForEach(static smoke => smoke.SceneObject.ActiveSelf = false);
        model.SetLayerOfSubtree(SceneObject.Layer);
        // A share of zero or less keeps the position from Pose. The margin leaves room for the
        // outline and a little more, in pixels of the enlarged picture.
        if (config.FramedShare > 0)
            ModelFraming.Fit(model, CaptureCamera, config.FramedShare, margin: scale * (config.OutlineWidth + 2));
        DrawInStudioLight(model);
        // Detached because the enlarged target is disposed when the method returns.
        CaptureCamera.Target = null;
        ScreenPass.Draw(_texture, _shrink, large.Color);
        return _texture;
    }

    private void DrawInStudioLight(SceneObject model)
    {
        // The sun is shared with the world, so it is remembered here and put back after the
        // drawing.
        var sun = Lighting.Sun;
        Lighting.Sun = Light;
        Light.Enabled = true;
        WeatherEffectUtils.ApplyWeatherSetting(WeatherEffectsService.UiWeatherSetting, new WeatherParams { SunLight = Light });
        CaptureCamera.Draw(model);
        Lighting.Sun = sun;
        Light.Enabled = false;
        // The studio's weather setting has replaced the world's, so the active one is applied
        // again.
        if (WeatherEffectsService.IsActive)
            WeatherEffectsService.ApplyActiveWeatherSetting();
    }
}
