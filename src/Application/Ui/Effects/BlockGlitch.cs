/// <summary>
/// Plays a glitch over a picture in three phases: "chaos" shifts blocks of it, "damage" adds an afterglow, and "fade" lets blocks vanish.
/// </summary>
public sealed class BlockGlitch : Component
{
    public float chaosIntensity = 0.1f, chaosStripeLength = 0.89f, damageIntensity = 0.1f, damageStripeLength = 0.89f, fadeStripeLength = 0.89f;

    /// <summary>How many fixed steps each noise texture is used before a new one is made.</summary>
    public int chaosFrequncy = 3, damageFrequncy = 3, fadeFrequncy = 3;
    public bool chaosOn = true, damageOn = true, fadeOn = true;
    public int chaosFrames = 30, damageFrames = 30, fadeFrames = 30;
    public int chaosNoiseTextureWidth = 20, chaosNoiseTextureHeight = 20, damageNoiseTextureWidth = 20, damageNoiseTextureHeight = 20;

    /// <summary>Curves over the progress of the fade phase, from 0 to 1.</summary>
    public Curve fadeIntensity = Curve.Lines((0, 0.1f), (1, 0.5f)), fadeNoiseWdith = Curve.Lines((0, 4), (1, 10)),
        fadeNoiseHeight = Curve.Lines((0, 4), (1, 10));

    bool inChaos, inDamage, inFade;
    int frameCount;
    Image? effectNode;
    Texture? noiseTexture;

    public bool inEnd { get; private set; }

    public void Run(SceneObject node)
    {
        effectNode = node.GetComponent<Image>();
        (frameCount, inEnd, inChaos) = (0, false, true);
        Render();
    }

    protected override void FixedUpdate() => Render();

    public void Render()
    {
        if (!effectNode.Alive()) return;
        var material = effectNode.OwnMaterial;
        if (!inChaos && !inDamage && !inFade)
        {
            material.Set("_BlockType", 0);
            (effectNode, inEnd) = (null, true);
            return;
        }
        var (interval, width, height, intensity, stripes) =
            (chaosFrequncy, chaosNoiseTextureWidth, chaosNoiseTextureHeight, chaosIntensity, chaosStripeLength);
        if (chaosOn && chaosFrames > 0 && inChaos)
        {
            material.Set("_BlockType", 1);
            if (frameCount > chaosFrames) (inChaos, inDamage, frameCount) = (false, true, 0);
        }
        else if (damageOn && damageFrames > 0 && inDamage)
        {
            (interval, width, height, intensity, stripes) =
                (damageFrequncy, damageNoiseTextureWidth, damageNoiseTextureHeight, damageIntensity, damageStripeLength);
            material.Set("_BlockType", 2);
            if (frameCount > damageFrames) (inDamage, inFade, frameCount) = (false, true, 0);
        }
        else if (fadeOn && fadeFrames > 0 && inFade)
        {
            float part = frameCount / (float)fadeFrames;
            (interval, width, height) =
                (fadeFrequncy, (int)MathF.Round(fadeNoiseWdith.Evaluate(part)), (int)MathF.Round(fadeNoiseHeight.Evaluate(part)));
            (intensity, stripes) = (fadeIntensity.Evaluate(part), fadeStripeLength);
            material.Set("_BlockType", 3);
            if (frameCount > fadeFrames) inFade = false;
        }
        if (frameCount % interval == 0) UpdateNoiseTexture(frameCount, width, height, stripes);
        material.Set("_NoiseTex", noiseTexture);
        material.Set("_Indensity", intensity);
        frameCount++;
    }

    /// <summary>
    /// Makes a noise texture of horizontal stripes in random colours. The nearer <c>stripLength</c> is to 1, the longer are the stripes.
    /// </summary>
    public void UpdateNoiseTexture(int frame, int noiseTextureWidth, int noiseTextureHeight, float stripLength)
    {
        var pixels = new byte[noiseTextureWidth * noiseTextureHeight * 4];
        var color = RandomColor();
        for (int i = 0; i < pixels.Length; i += 4)
        {
            if (Chance.Range(0f, 1f) > stripLength) color = RandomColor();
            (pixels[i], pixels[i + 1], pixels[i + 2], pixels[i + 3]) = (Part(color.R), Part(color.G), Part(color.B), Part(color.A));
        }
        SceneObject.Destroy(noiseTexture);
        noiseTexture = Texture.FromPixels(pixels, noiseTextureWidth, noiseTextureHeight, pointFilter: true);
    }

    static byte Part(float value) => (byte)MathF.Round(value * 255);

    public static Color RandomColor() => new(Chance.Range(0f, 1f), Chance.Range(0f, 1f), Chance.Range(0f, 1f), Chance.Range(0f, 1f));

    protected override void OnDestroy() => SceneObject.Destroy(noiseTexture);
}
