namespace Pallmere.Game.World;

/// <summary>Sets the "Variant" to a new random value whenever its state is entered.</summary>
[Spare]
public sealed class AnimatorStateSetRandomVariant : StateBehaviour
{
    private static readonly int Variant = Animator.HashOf("Variant");

    /// <summary>The weight of each variant. A variant with a weight of 0 never plays.</summary>
    public IReadOnlyList<int> Probabilities { get; init; } = [];

    public override void OnStateEnter(Animator animator) => animator.SetInteger(Variant, GetVariant());

    public int GetVariant()
    {
        var draw = Luck.Dice.Next(Math.Max(Probabilities.Sum(), 0));
        for (var variant = 0; variant < Probabilities.Count; variant++)
        {
            draw -= Probabilities[variant];
            if (draw < 0)
                return variant;
        }

        return 0;
    }
}
