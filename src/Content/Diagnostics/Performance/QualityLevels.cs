/*
 * Defines three performance levels as a chain of copies and hands them to the services in one list
 * for mobile and one for browsers. High starts from Ultra and Medium from High, so a value changed
 * in Ultra reaches the lower levels unless they override it.
 */
namespace Pallmere.Content.Diagnostics;

internal static class QualityLevels
{
    private static readonly PerformanceTuningLevel Ultra = new()
    {
        Name = nameof(Ultra),
        TargetFramerate = 60,
        TargetFramerateMergeBoard = 60,
        Shadows = LightShadows.Soft,
        ShadowResolution = 4096,
        Samples = 4,
        ShoreCuts = 2,
        ResolutionScaleFactor = 1,
        GeneratedTextureScale = 1,
        MaxPixelWidth = 3840,
        AllowMicroVegetation = true,
        MicroVegetationShare = 1,
        AllowMicroVegetationShadow = true,
        AllowCaptureOpaquePass = true,
        AllowBloom = true,
        AllowToneMapping = true,
        AllowCaustics = true,
        EnableGameCameraBehindUiScreens = true,
    };

    /// <summary>
    /// Static fields are initialised from top to bottom, so this must stay below Ultra and above
    /// Medium. Otherwise a copy would start from an unset level.
    /// </summary>
    private static readonly PerformanceTuningLevel High = Ultra with
    {
        Name = nameof(High),
        ShadowResolution = 2048,
        MaxPixelWidth = 2560,
        AllowMicroVegetationShadow = false,
    };

    /// <summary>The level for a machine without a graphics card. It keeps tone mapping, because the colours were chosen for it.</summary>
    private static readonly PerformanceTuningLevel Medium = High with
    {
        Name = nameof(Medium),
        TargetFramerate = 30,
        TargetFramerateMergeBoard = 30,
        ShadowResolution = 1024,
        Samples = 1,
        ShoreCuts = 1,
        GeneratedTextureScale = 0.75f,
        MaxPixelWidth = 1280,
        MicroVegetationShare = 0.5f,
        AllowCaptureOpaquePass = false,
        AllowBloom = false,
        AllowCaustics = false,
        EnableGameCameraBehindUiScreens = false,
    };

    /// <summary>
    /// In a browser, the level named Ultra has the values of High, such as a width of 2560. The
    /// second one keeps the name High but is limited to 1920.
    /// </summary>
    public static void AddTo(ContentBuilder content) => content.Services.PerformanceTuningService = new PerformanceTuningService
    {
        MobileLevels = [Ultra, High, Medium],
        BrowserLevels = [High with { Name = nameof(Ultra) }, High with { MaxPixelWidth = 1920 }, Medium],
        WebGLViewSizePercent = (100, 90),
    };
}
