namespace Pallmere.Game.World;

/// <summary>Shows puffs of smoke that rise from its object, grow, fade, and start again at the bottom.</summary>
public sealed class Smoke : Component, IUpdate
{
    private MeshRenderer[] _puffs = [];
    private ShaderValues[] _fades = [];

    public required Mesh Puff { get; init; }

    public required Material Material { get; init; }

    public int Count { get; init; } = 7;

    /// <summary>The lifetime of a puff.</summary>
    public float Seconds { get; init; } = 6;

    public Vector3 Rise { get; init; } = new(0.9f, 3.4f, 0.4f);

    protected override void OnCreated()
    {
        _puffs = new MeshRenderer[Count];
        _fades = new ShaderValues[Count];
        for (var i = 0; i < Count; i++)
        {
            _puffs[i] = new SceneObject("Puff", SceneObject)
                .Add(new MeshRenderer { Mesh = Puff, Material = Material, CastsShadows = false });
            _fades[i] = new ShaderValues();
        }

        Update();
    }

    public void Update()
    {
        for (var i = 0; i < _puffs.Length; i++)
        {
            var age = (float)(Time.Now / Seconds + i / (double)Count) % 1;
            var puff = _puffs[i].Transform;
            // The wind moves a puff more the higher it has risen.
            puff.LocalPosition = Rise * new Vector3(age * age, age, age * age);
            puff.LocalScale = new Vector3(0.35f + age * 1.15f);
            puff.LocalRotation = Rotation.Euler(age * 60, i * 70 + age * 90, 0);
            // A building that fades gives all its parts the same shader values, which belong to the building.
            _puffs[i].Values = _fades[i].Set(Renderer.FadeProperty, new Vector4(0.85f * Math.Min(age * 6, 1) * (1 - age), 0, 0, 0));
        }
    }
}
