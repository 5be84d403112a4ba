/// <summary>Shows tights and stockings from single picture files, so that developers can try new ones before they make an atlas.</summary>
public class ClothTest : Component
{
    const string Folder = Assets.Root + "Textures/Cloth/";

    static readonly string[] s_limbs = ["arm1_l", "arm1_r", "arm2_l", "arm2_r", "body"], s_lower = ["foot_l", "foot_r", "gunhand_l", "gunhand_r"],
        s_legs = ["leg1_r", "leg1_l", "leg2_r", "leg2_l", "neck"];

    public SkeletonRenderer skeletonAnimation = null!;
    public SkeletonData? skeletonDataAsset;
    public Material? sourceMaterial;

    protected Skin equipsSkin = null!;

    protected SkeletonData Data => skeletonDataAsset ?? skeletonAnimation.Player.Data;

    protected override void Start()
    {
        equipsSkin = new("Equips");
        if (Data.FindSkin("skin/skin_default") is { } bare) equipsSkin.Merge(bare);
        PutOn();
        skeletonAnimation.Player.Skin = equipsSkin;
        RefreshSkeletonAttachments();
    }

    protected virtual void PutOn()
    {
        PutOnStockings();
        PutOnTights();
    }

    protected void PutOnStockings() => Alter("skin/stocking", "stocking", [.. s_limbs, "ear_l", "ear_r", .. s_lower, "head", .. s_legs]);

    protected virtual void PutOnTights() => Alter("skin/tights", "tights", [.. s_limbs, .. s_lower, "head", .. s_legs]);

    /// <summary>Gives these slots the pictures of one kind of clothes. Slots, attachments and picture files have the same names.</summary>
    void Alter(string skin, string kind, string[] slots)
    {
        foreach (var slot in slots) AlterAttachment(skin, $"{kind}_{slot}", $"{kind}_{slot}", $"{kind}_color2/{kind}_{slot}");
    }

    /// <summary>Removes the attachment if <paramref name="spFile"/> is null.</summary>
    public void AlterAttachment(string skinName, string slotName, string attachmentName, string? spFile)
    {
        int slot = Data.FindSlot(slotName);
        if (spFile == null) equipsSkin.Remove(slot, attachmentName);
        else if (Data.FindSkin(skinName)?.Get(slot, attachmentName) is { } old
            && App.GameResManager.GetRes<Sprite>($"{Folder}{spFile}.png") is { } picture)
            equipsSkin.Set(slot, attachmentName, old.With(picture, sourceMaterial));
    }

    protected void RefreshSkeletonAttachments()
    {
        skeletonAnimation.Player.ResetSlots();
        skeletonAnimation.Player.Advance(0);
    }
}

/// <summary>Puts on tights that cover the hands, too. Then it removes some attachments and restores one.</summary>
public sealed class ClothHandTest : ClothTest
{
    const int Hands = 4;

    protected override void PutOn() => PutOnTights();

    protected override void PutOnTights()
    {
        base.PutOnTights();
        foreach (var side in new[] { "l", "r" })
            for (int i = 1; i <= Hands; i++)
                AlterAttachment("default", $"hand_{side}", $"nack_body/hand_{side}_{i}", $"tights_color2/tights_hand_{side}_{i}");
    }

    protected override void Start()
    {
        base.Start();
        AlterAttachment("default", "hand_l", "nack_body/hand_l_1", null);
        AlterAttachment("default", "hand_l", "nack_body/hand_l_1", "tights_color2/tights_hand_l_1");
        AlterAttachment("skin/tights", "tights_leg1_r", "tights_leg1_r", null);
        for (int i = 1; i <= Hands; i++) AlterAttachment("skin/tights", "tattoo_hand_r", $"tattoo/tattoo_hand_r_{i}", null);
        RefreshSkeletonAttachments();
    }
}
