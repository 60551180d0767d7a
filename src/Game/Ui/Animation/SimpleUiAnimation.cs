/*
 * Turns the normalized time that the base class supplies into position, rotation, scale and alpha
 * of the target, each along its own curve. The _support flags choose which of these run, and
 * whether a sound, an animator trigger or particles start too. The base class calls OnInitAnimate
 * once to record the starting values of relative animations, OnStartAnimate when the delay of a
 * cycle is over, and OnAnimate for each pose. Playing backwards uses the same curves with time
 * running from 1 to 0.
 */
namespace Pallmere.Game.Ui;

/// <summary>Moves, turns, scales and fades an element along curves.</summary>
public sealed class SimpleUiAnimation : SimpleUiAnimationBase
{
    private const float SmallestScale = 0.001f;
    private const string NothingToFade = "Alpha animation either needs an image or CanvasGroup assigned";

    private static readonly KeyCurve Rising = KeyCurve.Linear((0, 0), (1, 1));

    private Support _support = Support.None;

    /// <summary>When false, distances count from the element's first position.</summary>
    private bool _distanceAbsolute = true;
    private float _startPositionX;
    private float _startPositionY;
    private float _distanceX;
    private float _distanceY;
    private bool _scaleDistanceByCanvasScaler;
    private KeyCurve _normalizedDistanceCurveX = Rising;
    private KeyCurve _normalizedDistanceCurveY = Rising;

    /// <summary>When false, angles are added to the element's first rotation.</summary>
    private bool _rotationAbsolute = true;
    private float _rotationZ;
    private KeyCurve _normalizedRotationCurveZ = Rising;

    /// <summary>
    /// When true, _scaleX and _scaleY are the final scale; when false, they are added to the
    /// element's first scale. From 1 with a value of 1.2, the first ends at 1.2 and the second at
    /// 2.2.
    /// </summary>
    private bool _scaleAbsolute = true;
    private bool _scaleSetsGameObjectActive;
    /// <summary>
    /// Makes Y copy X, and scales the element even if no scale flag is set.
    /// </summary>
    private bool _scaleLocked;
    private float _startScaleX;
    private float _startScaleY;
    private float _scaleX;
    private float _scaleY;
    private KeyCurve _normalizedScaleCurveX = Rising;
    private KeyCurve _normalizedScaleCurveY = Rising;

    /// <summary>
    /// When false, the curve's value is added to the element's first alpha.
    /// </summary>
    private bool _alphaAbsolute = true;
    private bool _alphaSetsGameObjectActive;
    [UiRef(Optional = true)] private CanvasGroup? _canvasGroup;
    [UiRef(Optional = true)] private Image? _image;
    private KeyCurve _relAlphaCurve = Rising;
    private float _alphaMultiplier = 1;

    [Install] private readonly IAudioService _audioService = null!;
    private AudioContainer? _audioContainer;
    [UiRef(Optional = true)] private Animator? _animator;
    private string _trigger = "";
    [UiRef(Optional = true)] private ParticleSystem? _particleSystem;

    private CanvasScaler? _canvasScaler;
    private Vector3 _startRotation;
    private float _startAlpha;

    [Flags]
    public enum Support
    {
        None = 0,
        Position = 1,
        RotationZ = 2,
        Scale = 4,
        Alpha = 8,
        PositionX = 16,
        PositionY = 32,
        ScaleX = 64,
        ScaleY = 128,
        Audio = 256,
        Animator = 512,
        Particles = 1024,
    }

    public CanvasScaler? CanvasScaler => _canvasScaler ??= SceneObject.GetInParents<CanvasScaler>();

    public float DistanceX { get => _distanceX; set => _distanceX = value; }

    public float DistanceY { get => _distanceY; set => _distanceY = value; }

    public float StartPositionX => _startPositionX;

    public float StartPositionY => _startPositionY;

    /// <summary>
    /// Setting the end keeps the start and changes the distance: with a start of 100, an end of 250
    /// gives a distance of 150.
    /// </summary>
    public float EndPositionX { get => _startPositionX + _distanceX; set => _distanceX = value - _startPositionX; }

    public float EndPositionY { get => _startPositionY + _distanceY; set => _distanceY = value - _startPositionY; }

    /// <summary>
    /// Falls back to 1 when scaling is off or no scaler or canvas is found, which leaves distances
    /// as they are.
    /// </summary>
    public float XRatio => _scaleDistanceByCanvasScaler ? CanvasScaler?.Get<UiCanvas>()?.ScaleFactor ?? 1 : 1;

    public float YRatio => XRatio;

    /// <summary>
    /// With no flag set, the base class completes a screen's opening or closing at once.
    /// </summary>
    protected override bool AnimationValid => _support != Support.None;

    protected override void OnInitAnimate()
    {
        // The target's own group is looked up only if neither a group nor an image is assigned. An
        // assigned image thus stays the thing that fades.
        _canvasGroup ??= _image == null ? Target?.SceneObject.Get<CanvasGroup>() : null;
        if (Target == null)
            return;
        // Relative starts are read once and not at each play, so repeated plays don't add up and
        // carry the element away.
        if (!_distanceAbsolute && Has(Support.Position | Support.PositionX | Support.PositionY))
        {
            _startPositionX = Target.AnchoredPosition.X;
            _startPositionY = Target.AnchoredPosition.Y;
        }

        if (!_rotationAbsolute && Has(Support.RotationZ))
            _startRotation = Target.EulerAngles;
        if (!_scaleAbsolute && Has(Support.Scale | Support.ScaleX | Support.ScaleY))
        {
            _startScaleX = Target.LocalScale.X;
            _startScaleY = Target.LocalScale.Y;
        }

        if (!_alphaAbsolute && Has(Support.Alpha))
            _startAlpha = _canvasGroup?.Alpha ?? _image?.Color.A ?? Missing();
    }

    protected override void OnStartAnimate()
    {
        // Sound, trigger and particles belong to the forward direction only. When the animation
        // repeats, they start again in each cycle.
        if (Backwards)
            return;
        if (Has(Support.Audio))
            _audioService.PlayAudio(_audioContainer, 0, AudioChannel.Effects);
        if (Has(Support.Animator) && _trigger != "")
            _animator?.SetTrigger(_trigger);
        if (Has(Support.Particles))
            _particleSystem?.Play(withChildren: true);
    }

    protected override void OnAnimate(float normalizedTime)
    {
        if (Target == null)
            return;
        if (Has(Support.Position | Support.PositionX | Support.PositionY))
            Move(Target, normalizedTime);
        if (Has(Support.RotationZ))
        {
            // A relative turn of 90 degrees from a first angle of 30 is at 75 when the curve gives
            // 0.5.
            var angle = _normalizedRotationCurveZ.At(normalizedTime) * _rotationZ + (_rotationAbsolute ? 0 : _startRotation.Z);
            Target.EulerAngles = Target.EulerAngles with { Z = angle };
        }

        if (Has(Support.Scale | Support.ScaleX | Support.ScaleY) || _scaleLocked)
            ScaleTo(Target, normalizedTime);
        if (Has(Support.Alpha))
            Fade(normalizedTime);
    }

    /// <summary>
    /// True if at least one of the given flags is set, so a caller can pass the combined flag
    /// together with those of single axes.
    /// </summary>
    private bool Has(Support any) => (_support & any) != 0;

    private void Move(Rectangle target, float time)
    {
        // Starting from the current place keeps an axis that isn't animated. The ratio multiplies
        // start and distance alike: start 100, distance 200, curve 0.5 and ratio 2 give 400.
        var place = target.AnchoredPosition;
        if (Has(Support.Position | Support.PositionX))
            place.X = (_normalizedDistanceCurveX.At(time) * _distanceX + _startPositionX) * XRatio;
        if (Has(Support.Position | Support.PositionY))
            place.Y = (_normalizedDistanceCurveY.At(time) * _distanceY + _startPositionY) * YRatio;
        target.AnchoredPosition = place;
    }

    private void ScaleTo(Rectangle target, float time)
    {
        var scale = target.LocalScale;
        // The absolute case subtracts the start first, so that a curve value of 1 lands exactly on
        // _scaleX.
        if (Has(Support.Scale | Support.ScaleX) || _scaleLocked)
            scale.X = (_scaleX - (_scaleAbsolute ? _startScaleX : 0)) * _normalizedScaleCurveX.At(time) + _startScaleX;
        if (_scaleLocked)
            scale.Y = scale.X;
        else if (Has(Support.Scale | Support.ScaleY))
            scale.Y = (_scaleY - (_scaleAbsolute ? _startScaleY : 0)) * _normalizedScaleCurveY.At(time) + _startScaleY;
        target.LocalScale = scale;
        // Both axes must reach the smallest scale, so an element that is flat in one direction is
        // switched off too.
        if (_scaleSetsGameObjectActive)
            target.SceneObject.ActiveSelf = scale is { X: >= SmallestScale, Y: >= SmallestScale };
    }

    private void Fade(float time)
    {
        // A curve value of 0.5 with a multiplier of 0.8 gives 0.4, plus the first alpha if
        // relative. The group takes precedence over the image.
        var alpha = _relAlphaCurve.At(time) * _alphaMultiplier + (_alphaAbsolute ? 0 : _startAlpha);
        if (_canvasGroup != null)
            _canvasGroup.Alpha = alpha;
        else if (_image != null)
            _image.Color = _image.Color.WithAlpha(alpha);
        else
            Missing();
        if (_alphaSetsGameObjectActive && ((Component?)_canvasGroup ?? _image) is { } faded)
            faded.SceneObject.ActiveSelf = alpha > 0;
    }

    /// <summary>
    /// Returns 0 so that it can end the chain of fallbacks for the first alpha.
    /// </summary>
    private float Missing()
    {
        PallmereCoreLogger.Error(NothingToFade, this);
        return 0;
    }
}
