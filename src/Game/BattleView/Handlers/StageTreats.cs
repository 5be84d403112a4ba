/// <summary>Shows what the things at the shooting range do to the player, good or bad, with a word for each.</summary>
static class StageTreats
{
    const string Word = Assets.Root + "Props/Treat/TreatTxt.prefab", Flash = Assets.Root + "Props/FlashBomb/FlashBomb.prefab";

    public static void Show(BattleWorldView worldView, BattleViewActionElemUseProp use)
    {
        if (worldView.TargetLayer.FindTargetView(use.elemInsId) is not { } giver) return;
        switch (use.propId)
        {
            case BattlePropId.Medicine when use.centerInsId == worldView.World.SelfPlayerElemInsId:
                if (worldView.MainUi.OrNull() is { MissingHealth: > 0 and var missing })
                    Say(worldView, giver, "ui_range_health", Math.Min(Amount(use), missing));
                break;
            case BattlePropId.AddLevelTime:
                App.AudioPlayer.PlaySound($"duel_prop_{(int)use.propId}.ogg");
                worldView.MainUi.OrNull()?.ShowAddedTime();
                Say(worldView, giver, "ui_range_time", Amount(use));
                break;
            case BattlePropId.PepperPot: Say(worldView, giver, "ui_range_pepper"); break;
            case BattlePropId.HpBomb when giver is BattleEffectBallView: Say(worldView, giver, "ui_range_bomb", harms: true); break;
            case BattlePropId.FlashBomb:
                var flash = BattleEffect.Show(Flash, worldView.EffectLayer0, giver.cameraTarget.Position);
                flash.PlayOnce("Start");
                flash.PlaySound();
                Say(worldView, giver, "ui_range_flash", harms: true);
                break;
            case BattlePropId.ThrowBomb when giver is BattleOpterisView: Say(worldView, giver, "ui_range_moth", harms: true); break;
        }
    }

    static int Amount(BattleViewActionElemUseProp use) =>
        (int)(App.GameConfigManager.GetConfigValue<TblPropertyLevel>(use.propLevelId)?.effectList.FirstOrDefault() ?? 0);

    /// <summary>Shows the word on the screen, not in the street, where a flash would cover it.</summary>
    static void Say(BattleWorldView worldView, BattleTargetView giver, string key, int amount = 0, bool harms = false)
    {
        if (BattleEffect.Show(Word, App.GameUIManager.FrontFxLayer) is not { } word) return;
        var place = worldView.PlaceOfWord(giver.HpBarPoint.Position);
        word.Transform.LocalPosition = new(BelowOthers(word, App.GameUIManager.PlaceOnCanvas(place, worldView.FirstPersonCamera)), 0);
        word.GetComponent<FrameEffect>()!.Word = App.LocalizeManager.GetText(key, amount);
        word.PlayOnce(harms ? "HarmTxtAni" : "TxtAni");
    }

    /// <summary>A new word comes below those that are still being read at its place.</summary>
    static Vector2 BelowOthers(SceneObject word, Vector2 place)
    {
        const float width = 190, height = 116;
        var others = word.Transform.Parent!.Children.Where(other => other != word.Transform && other.Object.ActiveSelf && other.Object.Name == word.Name);
        foreach (var other in others.Select(static other => other.LocalPosition).OrderByDescending(static at => at.Y))
            if (MathF.Abs(other.X - place.X) < width && MathF.Abs(other.Y - place.Y) < height) place.Y = other.Y - height;
        return place;
    }
}
